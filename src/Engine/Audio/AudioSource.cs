namespace Engine;

/// <summary>
/// Plays one clip at a time. <see cref="IsPlaying"/> follows the scene's clock, so a clip lasts just as long in tests and without a sound
/// device.
/// </summary>
public sealed class AudioSource : Component
{
    Voice? voice;
    double begunAt;
    double endsAt = double.NegativeInfinity;
    float length;

    /// <summary>The clip for the next <see cref="Play"/>; null plays nothing. Setting it does not stop the current clip.</summary>
    public AudioClip? Clip { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            voice?.SetVolume(field);
        }
    } = 1;

    /// <summary>Repeats the clip until <see cref="Stop"/> is called.</summary>
    public bool Loop
    {
        get;
        set
        {
            if (IsPlaying) endsAt = value ? double.PositiveInfinity : begunAt + Math.Ceiling((Now - begunAt) / length) * length;
            field = value;
            voice?.SetLoop(value);
        }
    }

    public bool IsPlaying => endsAt > Now;

    double Now => Owner.Scene?.Clock.RealTime ?? 0;

    /// <summary>Plays the clip from the start, even if it is already playing.</summary>
    public void Play()
    {
        Stop();
        if (Clip is not { Length: > 0 }) return;
        (begunAt, length) = (Now, Clip.Length);
        endsAt = Loop ? double.PositiveInfinity : begunAt + length;
        voice ??= Speakers.Current?.AddVoice();
        voice?.SetVolume(Volume);
        voice?.Play(Clip, Loop);
    }

    public void Stop()
    {
        endsAt = double.NegativeInfinity;
        voice?.Stop();
    }

    protected override void Destroyed()
    {
        Stop();
        voice?.Dispose();
        voice = null;
    }
}
