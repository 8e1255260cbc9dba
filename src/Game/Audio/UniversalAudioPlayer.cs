namespace Game;

/// <summary>
/// Plays music, cross-fading between tracks, and up to ten sound effects at a time. Stores both volumes (0 to 1) in the preferences. At volume
/// 0 no playback is started.
/// </summary>
public sealed class UniversalAudioPlayer : ServiceProvider<UniversalAudioPlayer>
{
    const string currentMusicVolumeKey = "CurrentMusicVolume", currentSFXVolumeKey = "CurrentSFXVolume";
    const int musicPlayersCount = 2, sfxPlayersCount = 10;

    readonly long[] sfxBegunInFrame = new long[sfxPlayersCount];
    int currentMusicPlayer;
    int currentSFXPlayer;

    AudioSource[] musicPlayers => field ??= AddPlayers(musicPlayersCount);
    AudioSource[] sfxPlayers => field ??= AddPlayers(sfxPlayersCount);

    static AudioSettings Settings => Service<UniversalSOProvider>().Get<AudioSettings>();

    public float GetMusicVolume() => Service<Preferences>().GetFloat(currentMusicVolumeKey, Settings.defaultMusicVolume);

    public float GetSFXVolume() => Service<Preferences>().GetFloat(currentSFXVolumeKey, Settings.defaultSFXVolume);

    /// <summary>Takes effect at once, even during a cross-fade. Raising the volume from 0 restarts the track.</summary>
    public void SetMusicVolume(float value)
    {
        SaveVolume(currentMusicVolumeKey, value);
        var player = musicPlayers[currentMusicPlayer];
        Scene.Tweens.Stop(player);
        player.Volume = GetMusicVolume();
        if (player.Volume == 0) player.Stop();
        else if (!player.IsPlaying) player.Play();
        Debug.Log(this, $"Set music volume to {value}");
    }

    public void SetSFXVolume(float value)
    {
        SaveVolume(currentSFXVolumeKey, value);
        foreach (var player in sfxPlayers) player.Volume = GetSFXVolume();
        Debug.Log(this, $"Set sfx volume to {value}");
    }

    /// <summary>Loops the track until another one is requested. Requesting the current track does not restart it.</summary>
    public void PlayMusic(AudioClipDescriptor descriptor) => SwitchMusicTrack(descriptor.clip, descriptor.volumeNormalizingFactor);

    public void StopMusic() => SwitchMusicTrack(null, 1);

    /// <summary>Starts a clip at most once per frame. When all sources are busy, replaces the most recently started effect.</summary>
    public void PlaySFX(AudioClipDescriptor descriptor)
    {
        var (clip, volume, frame) = (descriptor.clip, GetSFXVolume(), Scene.Clock.Frame);
        if (volume == 0) return;
        for (var i = 0; i < sfxPlayersCount; i++)
            if (sfxBegunInFrame[i] == frame && sfxPlayers[i].Clip == clip) return;

        var free = Array.FindIndex(sfxPlayers, static player => !player.IsPlaying);
        if (free >= 0) currentSFXPlayer = free;
        sfxBegunInFrame[currentSFXPlayer] = frame;
        var player = sfxPlayers[currentSFXPlayer];
        player.Stop();
        (player.Clip, player.Volume, player.Loop) = (clip, volume * descriptor.volumeNormalizingFactor, descriptor.loop);
        player.Play();
    }

    public void StopSFX()
    {
        foreach (var player in sfxPlayers) player.Stop();
    }

    void SwitchMusicTrack(AudioClip? newClip, float volumeFactor)
    {
        var former = musicPlayers[currentMusicPlayer];
        if (newClip == former.Clip) return;
        if (former.Clip is not null)
        {
            Fade(former, 0, former.Stop);
            currentMusicPlayer = (currentMusicPlayer + 1) % musicPlayersCount;
        }
        var next = musicPlayers[currentMusicPlayer];
        Scene.Tweens.Stop(next); // this source may still be fading out from the previous switch
        next.Stop();
        (next.Volume, next.Clip, next.Loop) = (0, newClip, true);
        if (GetMusicVolume() == 0) return;
        next.Play();
        Fade(next, GetMusicVolume() * volumeFactor);
    }

    void Fade(AudioSource player, float volume, Action? done = null)
    {
        Scene.Tweens.Stop(player);
        Scene.Tweens.Run(player, () => player.Volume, value => player.Volume = value, volume, Settings.volumeFadeDuration, done);
    }

    static void SaveVolume(string key, float volume) => Service<Preferences>().SetFloat(key, Math.Clamp(volume, 0, 1));

    AudioSource[] AddPlayers(int count)
    {
        AudioSource[] players = [.. Enumerable.Range(0, count).Select(_ => new AudioSource { Volume = 0 })];
        _ = Owner[players];
        return players;
    }
}

public sealed class AudioSettings : SettingsTemplate
{
    // Used until the player sets a volume.
    public float defaultMusicVolume { get; init; } = 0.5f;
    public float defaultSFXVolume { get; init; } = 0.5f;

    /// <summary>Length of the cross-fade between music tracks, in seconds.</summary>
    public float volumeFadeDuration { get; init; } = 0.5f;
}
