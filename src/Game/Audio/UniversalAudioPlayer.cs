namespace Game;

/// <summary>
/// All that can be heard: music, where one track blends into the next, and up to ten effects at a time. Keeps both volumes,
/// from 0 to 1. At 0 nothing is played at all.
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

    /// <summary>Heard at once, also while one track blends into the next. After silence the track begins anew.</summary>
    public void SetMusicVolume(float value)
    {
        Keep(currentMusicVolumeKey, value);
        var player = musicPlayers[currentMusicPlayer];
        Scene.Tweens.Stop(player);
        player.Volume = GetMusicVolume();
        if (player.Volume == 0) player.Stop();
        else if (!player.IsPlaying) player.Play();
        Debug.Log(this, $"Set music volume to {value}");
    }

    public void SetSFXVolume(float value)
    {
        Keep(currentSFXVolumeKey, value);
        foreach (var player in sfxPlayers) player.Volume = GetSFXVolume();
        Debug.Log(this, $"Set sfx volume to {value}");
    }

    /// <summary>Again and again, until there is other music. What plays already goes on.</summary>
    public void PlayMusic(AudioClipDescriptor descriptor) => SwitchMusicTrack(descriptor.clip, descriptor.volumeNormalizingFactor);

    public void StopMusic() => SwitchMusicTrack(null, 1);

    /// <summary>The same effect is heard once a frame, however many things ask for it. An eleventh one cuts off the newest.</summary>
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
        Scene.Tweens.Stop(next); // it may still fade out from a switch a moment ago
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

    static void Keep(string key, float volume) => Service<Preferences>().SetFloat(key, Math.Clamp(volume, 0, 1));

    AudioSource[] AddPlayers(int count)
    {
        AudioSource[] players = [.. Enumerable.Range(0, count).Select(_ => new AudioSource { Volume = 0 })];
        _ = Owner[players];
        return players;
    }
}

public sealed class AudioSettings : SettingsTemplate
{
    // While the player has not chosen any.
    public float defaultMusicVolume { get; init; } = 0.5f;
    public float defaultSFXVolume { get; init; } = 0.5f;

    /// <summary>Seconds in which one track goes and the next one comes.</summary>
    public float volumeFadeDuration { get; init; } = 0.5f;
}
