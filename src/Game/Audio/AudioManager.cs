/*
 * Connects audio requests to the player. Handlers attached at creation resolve the requested enum
 * value to a descriptor and pass it to the player service, which is fetched anew on each use. With
 * empty track arrays, play requests do nothing, while stop requests still reach the player.
 */
namespace Game;

/// <summary>Handles <see cref="AudioEvents"/>: looks up the clip of a track and plays it. A track without a clip falls back to Universal.</summary>
public sealed class AudioManager : GameComponent
{
    public MusicTrackDescriptor[] musicTracks { get; init; } = [];
    public SFXTrackDescriptor[] sfxTracks { get; init; } = [];

    static UniversalAudioPlayer AudioPlayer => Service<UniversalAudioPlayer>();

    protected override void Created()
    {
        var audio = Events<AudioEvents>();
        audio.PlayMusic += OnPlayMusic;
        audio.PlaySFX += OnPlaySFX;
        audio.StopMusic += OnStopMusic;
        audio.StopSFX += OnStopSFX;
    }

    void OnPlayMusic(MusicTrackEnum music)
    {
        // None must be caught before the lookup, or it would fall back to Universal and start
        // music instead of stopping it.
        if (music == MusicTrackEnum.None) OnStopMusic();
        else if ((Find(music) ?? Find(MusicTrackEnum.Universal)) is { } track) AudioPlayer.PlayMusic(track);
    }

    void OnPlaySFX(SFXTrackEnum sfx)
    {
        if (sfx == SFXTrackEnum.None) OnStopSFX();
        else if ((Find(sfx) ?? Find(SFXTrackEnum.Universal)) is { } track) AudioPlayer.PlaySFX(track);
    }

    static void OnStopMusic() => AudioPlayer.StopMusic();

    static void OnStopSFX() => AudioPlayer.StopSFX();

    /// <summary>
    /// Returns the first match, or null if the track has no descriptor.
    /// </summary>
    MusicTrackDescriptor? Find(MusicTrackEnum music) => Array.Find(musicTracks, track => track.musicType == music);

    SFXTrackDescriptor? Find(SFXTrackEnum sfx) => Array.Find(sfxTracks, track => track.sfxType == sfx);
}
