namespace Game;

public sealed class AudioSettings : SettingsTemplate
{
    // Used until the player sets a volume.
    public float defaultMusicVolume { get; init; } = 0.5f;
    public float defaultSFXVolume { get; init; } = 0.5f;

    /// <summary>Length of the cross-fade between music tracks, in seconds.</summary>
    public float volumeFadeDuration { get; init; } = 0.5f;
}
