using System.Numerics;

namespace Engine;

/// <summary>Plays animation clips on its object. Runs before the late steps, which can adjust the result.</summary>
public sealed class ClipPlayer(AnimationClip? clip = null) : Component, IMotionStep
{
    readonly Dictionary<string, AnimationClip> clips = [];
    AnimationClip? playing;
    double time;
    (Vector3 Place, float Angle, Vector3 Scale) rest = (Vector3.Zero, 0, Vector3.One);

    /// <summary>The default clip, played when no name is given.</summary>
    public AnimationClip? Clip { get; set; } = clip;

    public bool PlaysFromStart { get; init; }

    /// <summary>Applies clips relative to the object's transform at their start, and restores that transform when they stop.</summary>
    public bool IsRelative { get; init; }

    /// <summary>Playback speed; 1 is normal.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>True until the frame after the clip has reached its end.</summary>
    public bool IsPlaying => playing is not null;

    public void Add(AnimationClip added) => clips[added.Name] = added;

    /// <summary>Removes a clip, and stops it if it is playing.</summary>
    public void Remove(AnimationClip removed)
    {
        clips.Remove(removed.Name);
        if (Clip == removed) Clip = null;
        if (playing == removed) Stop();
    }

    /// <summary>Stops the current clip and plays the named or default one. An unknown name plays nothing.</summary>
    /// <param name="from">Start position in seconds; wraps around in a looping clip.</param>
    public void Play(string? name = null, double from = 0)
    {
        Stop();
        playing = name is null || name == Clip?.Name ? Clip : clips.GetValueOrDefault(name);
        if (IsRelative && IsPlaying) rest = (Transform.LocalPosition, Transform.Angle, Transform.LocalScale);
        time = playing is { Loops: true, Length: > 0 } loop ? from % loop.Length : from;
        Apply();
    }

    /// <summary>Stops the clip. The object keeps its current pose unless <see cref="IsRelative"/> is set.</summary>
    public void Stop()
    {
        if (IsRelative && IsPlaying) (Transform.LocalPosition, Transform.Angle, Transform.LocalScale) = rest;
        playing = null;
    }

    protected override void Created()
    {
        if (PlaysFromStart) Play();
    }

    void IMotionStep.MotionStep()
    {
        if (playing is { } clip && (time < clip.Length || clip.Loops)) Advance(clip);
        else Stop();
    }

    void Advance(AnimationClip clip)
    {
        time += Scene.Clock.Delta * Speed;
        if (clip.Loops && clip.Length > 0) time %= clip.Length;
        Apply();
    }

    void Apply()
    {
        if (playing is null) return;
        var place = Transform.LocalPosition;
        foreach (var (channel, curve) in playing.Tracks)
        {
            var value = curve.At((float)time);
            switch (channel)
            {
                case Channel.X: place.X = rest.Place.X + value; break;
                case Channel.Y: place.Y = rest.Place.Y + value; break;
                case Channel.Z: place.Z = rest.Place.Z + value; break;
                case Channel.Angle: Transform.Angle = rest.Angle + value; break;
                case Channel.Scale: Transform.LocalScale = new(rest.Scale.X * value, rest.Scale.Y * value, Transform.LocalScale.Z); break;
                case Channel.Alpha: Owner.Opacity = value; break;
            }
        }
        if (place != Transform.LocalPosition) Transform.LocalPosition = place;
    }
}
