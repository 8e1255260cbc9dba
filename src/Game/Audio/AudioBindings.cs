namespace Game;

/// <summary>For each track, the events that play it, named like "ShopWindowEvents.OpenShopWindow".</summary>
public sealed class AudioBindings : SettingsTemplate
{
    public Dictionary<SFXTrackEnum, string[]> sfx { get; init; } = [];
    public Dictionary<MusicTrackEnum, string[]> music { get; init; } = [];
}
