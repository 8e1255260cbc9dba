/*
 * Plays a 1.5-second pop over a goal image. Show copies the goal's picture, position and size and
 * notes the scene time; each frame step then derives scale and fade from the seconds elapsed,
 * until End returns the object to its pool.
 */
namespace Game;

/// <summary>Lets a counter or a button pop when a reward reaches it, and says how much it was. It shows above whatever dims the counter.</summary>
public sealed class RewardPop : PoolObjectTemplate, IFrameStep
{
    const float Seconds = 1.5f;

    static readonly Curve Size = new((0, 1), (0.12f, 1.45f), (0.35f, 0.95f), (0.5f, 1));

    double start;

    public required Image icon { get; init; }
    public required Text gain { get; init; }
    public required ParticleSystem sparks { get; init; }

    public void Show(Image goal, string amount)
    {
        (icon.Picture, gain.Content, gain.Owner.Parent!.Active) = (goal.Picture, amount, amount != "");
        Transform.LocalPosition = new(goal.Owner.Middle, 0);
        icon.Owner.Size(goal.Transform.Size.X, goal.Transform.Size.Y);
        sparks.Play();
        start = Scene.Clock.Time;
        // Sets the first pose at once, as a pooled object still has the faded one of its last run.
        Move(0);
    }

    public void End() => Service<UniversalObjectPool>().PutObject(this);

    void IFrameStep.FrameStep()
    {
        var seconds = (float)(Scene.Clock.Time - start);
        if (seconds < Seconds) Move(seconds);
        else End();
    }

    void Move(float seconds)
    {
        var size = Size.At(seconds);
        icon.Transform.LocalScale = new(size, size, 1);
        // Falls from 1 at 0.5 s, where the size curve ends, to 0 at 0.8 s.
        icon.Alpha = (0.8f - seconds) / 0.3f;
        var note = gain.Owner.Parent!;
        note.Transform.LocalPosition = new(0, -74 + 14 * seconds, 0);
        // Stays at 1 until 1.1 s, then falls to 0 at 1.5 s.
        note.Opacity = Math.Clamp((Seconds - seconds) / 0.4f, 0, 1);
    }
}
