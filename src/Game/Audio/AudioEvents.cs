namespace Game;

/// <summary>Asks for something to be heard. Features need not: assets/settings/AudioBindings.json tells which events can be heard.</summary>
public sealed class AudioEvents : IEventProvider
{
    /// <summary>None is silence.</summary>
    public EVEvent<MusicTrackEnum>? PlayMusic;
    public EVEvent<SFXTrackEnum>? PlaySFX;
    public EVEvent? StopMusic;
    public EVEvent? StopSFX;
}
