using System.Numerics;

namespace Engine;

/// <summary>Plays clips on its object. What they write is in place before the late steps, which may add to it.</summary>
public sealed class ClipPlayer(AnimationClip? clip = null) : Component, IMotionStep
{
    readonly Dictionary<string, AnimationClip> clips = [];
    AnimationClip? playing;
    double time;
    (Vector3 Place, float Angle, Vector3 Scale) rest = (Vector3.Zero, 0, Vector3.One);

    /// <summary>What plays when no name is given.</summary>
    public AnimationClip? Clip { get; set; } = clip;

    public bool PlaysFromStart { get; init; }

    /// <summary>Clips move the object from where it stands when one begins; it goes back there at the end.</summary>
    public bool IsRelative { get; init; }

    /// <summary>2 is twice as fast.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>True until the frame after the last one.</summary>
    public bool IsPlaying => playing is not null;

    public void Add(AnimationClip added) => clips[added.Name] = added;

    /// <summary>Stops it as well.</summary>
    public void Remove(AnimationClip removed)
    {
        clips.Remove(removed.Name);
        if (Clip == removed) Clip = null;
        if (playing == removed) Stop();
    }

    /// <summary>Without such a clip nothing plays.</summary>
    /// <param name="from">Seconds from the beginning; a loop goes round.</param>
    public void Play(string? name = null, double from = 0)
    {
        Stop();
        playing = name is null || name == Clip?.Name ? Clip : clips.GetValueOrDefault(name);
        if (IsRelative && IsPlaying) rest = (Transform.LocalPosition, Transform.Angle, Transform.LocalScale);
        time = playing is { Loops: true, Length: > 0 } loop ? from % loop.Length : from;
        Apply();
    }

    /// <summary>Leaves the object as it is, unless the movement was relative.</summary>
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
        if (playing is { } clip && (time < clip.Length || clip.Loops)) GoOn(clip);
        else Stop();
    }

    void GoOn(AnimationClip clip)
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
