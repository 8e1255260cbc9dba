namespace Game;

/// <summary>Handles <see cref="AudioEvents"/>: looks up the clip of a track and plays it. A track without a clip falls back to Universal.</summary>
public sealed class AudioManager : GameComponent
{
    readonly AudioTracks tracks = AudioTracks.Load();

    static UniversalAudioPlayer AudioPlayer => Service<UniversalAudioPlayer>();

    protected override void Created()
    {
        var audio = Events<AudioEvents>();
        audio.PlayMusic += OnPlayMusic;
        audio.PlaySFX += OnPlaySFX;
        audio.StopMusic += AudioPlayer.StopMusic;
        audio.StopSFX += AudioPlayer.StopSFX;
    }

    void OnPlayMusic(MusicTrackEnum music)
    {
        if (music == MusicTrackEnum.None) AudioPlayer.StopMusic();
        else if (Find(tracks.music, music, MusicTrackEnum.Universal) is { } found) AudioPlayer.PlayMusic(found);
    }

    void OnPlaySFX(SFXTrackEnum sfx)
    {
        if (sfx == SFXTrackEnum.None) AudioPlayer.StopSFX();
        else if (Find(tracks.sfx, sfx, SFXTrackEnum.Universal) is { } found) AudioPlayer.PlaySFX(found);
    }

    static AudioClipDescriptor? Find<T>(Dictionary<T, AudioClipDescriptor> tracks, T wanted, T otherwise) where T : struct, Enum =>
        tracks.GetValueOrDefault(wanted) ?? tracks.GetValueOrDefault(otherwise);
}
