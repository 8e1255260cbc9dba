namespace Game;

/// <summary>Requests to play or stop audio. Features normally bind their own events in assets/settings/AudioBindings.json instead.</summary>
public sealed class AudioEvents : IEventProvider
{
    /// <summary><see cref="MusicTrackEnum.None"/> stops the music.</summary>
    public EVEvent<MusicTrackEnum>? PlayMusic;
    public EVEvent<SFXTrackEnum>? PlaySFX;
    public EVEvent? StopMusic;
    public EVEvent? StopSFX;
}
