namespace Game;

/// <summary>Which events can be heard: for each track those that ask for it, as "ShopWindowEvents.OpenShopWindow".</summary>
public sealed class AudioBindings : SettingsTemplate
{
    public Dictionary<SFXTrackEnum, string[]> sfx { get; init; } = [];
    public Dictionary<MusicTrackEnum, string[]> music { get; init; } = [];
}
