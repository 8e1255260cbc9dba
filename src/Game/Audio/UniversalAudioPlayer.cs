namespace Game;

/// <summary>
/// Plays music, cross-fading between tracks, and up to ten sound effects at a time. Stores both volumes (0 to 1) in the preferences. At volume
/// 0 no playback is started.
/// </summary>
public sealed class UniversalAudioPlayer : PoolObjectTemplate
{
    const string currentMusicVolumeKey = "CurrentMusicVolume", currentSFXVolumeKey = "CurrentSFXVolume";
    const int musicPlayersCount = 2, sfxPlayersCount = 10;

    int currentMusicPlayer;
    int currentSFXPlayer;

    ActualAudioPlayer[] MusicPlayers => field ??= AddPlayers(musicPlayersCount);
    ActualAudioPlayer[] SFXPlayers => field ??= AddPlayers(sfxPlayersCount);

    static AudioSettings Settings => Service<UniversalSOProvider>().Get<AudioSettings>();

    static float MusicVolume
    {
        get => Service<Preferences>().GetFloat(currentMusicVolumeKey, Settings.defaultMusicVolume);
        set => Service<Preferences>().SetFloat(currentMusicVolumeKey, Math.Clamp(value, 0, 1));
    }

    static float SFXVolume
    {
        get => Service<Preferences>().GetFloat(currentSFXVolumeKey, Settings.defaultSFXVolume);
        set => Service<Preferences>().SetFloat(currentSFXVolumeKey, Math.Clamp(value, 0, 1));
    }

    public float GetMusicVolume() => MusicVolume;

    public float GetSFXVolume() => SFXVolume;

    /// <summary>Takes effect at once, even during a cross-fade. Raising the volume from 0 restarts the track.</summary>
    public void SetMusicVolume(float value)
    {
        MusicVolume = value;
        var player = MusicPlayers[currentMusicPlayer].player;
        Scene.Tweens.Stop(player);
        player.Volume = MusicVolume;
        if (player.Volume == 0) player.Stop();
        else if (!player.IsPlaying) player.Play();
        Debug.Log(this, $"Set music volume to {value}");
    }

    public void SetSFXVolume(float value)
    {
        SFXVolume = value;
        foreach (var sfx in SFXPlayers) sfx.player.Volume = SFXVolume;
        Debug.Log(this, $"Set sfx volume to {value}");
    }

    /// <summary>Loops the track until another one is requested. Requesting the current track does not restart it.</summary>
    public void PlayMusic(AudioClipDescriptor descriptor) => SwitchMusicTrack(descriptor.clip, descriptor.volumeNormalizingFactor);

    public void StopMusic() => SwitchMusicTrack(null, 1);

    /// <summary>Cross-fades to a clip, or to silence if it is null.</summary>
    public void SwitchMusicTrack(AudioClip? newClip, float volumeFactor)
    {
        var former = MusicPlayers[currentMusicPlayer].player;
        if (newClip == former.Clip) return;
        if (former.Clip is not null)
        {
            Fade(former, 0, former.Stop);
            currentMusicPlayer = (currentMusicPlayer + 1) % musicPlayersCount;
        }
        var next = MusicPlayers[currentMusicPlayer].player;
        Scene.Tweens.Stop(next); // this source may still be fading out from the previous switch
        next.Stop();
        (next.Volume, next.Clip, next.Loop) = (0, newClip, newClip is not null);
        if (newClip is null || MusicVolume == 0) return;
        next.Play();
        Fade(next, MusicVolume * volumeFactor);
    }

    /// <summary>Starts a clip at most once per frame. When all sources are busy, replaces the most recently started effect.</summary>
    public void PlaySFX(AudioClipDescriptor descriptor)
    {
        var (clip, volume, frame) = (descriptor.clip, SFXVolume, Scene.Clock.Frame);
        if (volume == 0) return;
        foreach (var sfx in SFXPlayers)
            if (sfx.startFrame == frame && sfx.player.IsPlaying && sfx.player.Clip == clip) return;

        var free = Array.FindIndex(SFXPlayers, static sfx => !sfx.player.IsPlaying);
        if (free >= 0) currentSFXPlayer = free;
        SFXPlayers[currentSFXPlayer].startFrame = frame;
        var player = SFXPlayers[currentSFXPlayer].player;
        player.Stop();
        (player.Clip, player.Volume, player.Loop) = (clip, volume * descriptor.volumeNormalizingFactor, descriptor.loop);
        player.Play();
    }

    public void StopSFX()
    {
        foreach (var sfx in SFXPlayers) sfx.player.Stop();
    }

    void Fade(AudioSource player, float volume, Action? done = null)
    {
        Scene.Tweens.Stop(player);
        Scene.Tweens.Run(player, () => player.Volume, value => player.Volume = value, volume, Settings.volumeFadeDuration, done);
    }

    ActualAudioPlayer[] AddPlayers(int count)
    {
        AudioSource[] sources = [.. Enumerable.Range(0, count).Select(_ => new AudioSource { Volume = 0 })];
        _ = Owner[sources];
        return [.. sources.Select(source => new ActualAudioPlayer(source))];
    }

    sealed record ActualAudioPlayer(AudioSource player)
    {
        /// <summary>The frame in which the source's sound effect was started.</summary>
        public long startFrame { get; set; }
    }
}

/// <summary>Creates the <see cref="UniversalAudioPlayer"/> on an object of its own.</summary>
public sealed class UniversalAudioPlayerComponent : ServiceProvider<UniversalAudioPlayer>
{
    const string audioPlayerName = "AudioPlayer";

    protected override UniversalAudioPlayer CreateService(IServiceLocator locator)
    {
        _ = Owner[Box(audioPlayerName)[new UniversalAudioPlayer().As(out var player)]];
        return player;
    }
}
