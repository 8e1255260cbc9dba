namespace Engine;

/// <summary>
/// Plays one clip at a time. Whether it plays is a matter of time alone: without a sound device, and in tests, a clip takes
/// as long as it would be heard.
/// </summary>
public sealed class AudioSource : Component
{
    Voice? voice;
    double begunAt;
    double endsAt = double.NegativeInfinity;
    float length;

    /// <summary>What the next <see cref="Play"/> plays; none is silence. What plays now goes on.</summary>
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

    /// <summary>Begins again at its end, until it is stopped.</summary>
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

    /// <summary>Begins at the clip's beginning, also while it plays.</summary>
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
