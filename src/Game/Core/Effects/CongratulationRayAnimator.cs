namespace Game;

/// <summary>Rotates two layers of rays in opposite directions between <see cref="RayAnimatorEvents.Start"/> and Stop.</summary>
public sealed class CongratulationRayAnimator : GameComponent, ILastStep
{
    bool isTurning;

    public required SceneObject rays1 { get; init; }
    public required SceneObject rays2 { get; init; }

    /// <summary>Seconds per 2π degrees of rotation (about 6.28°, not a full turn).</summary>
    public float rotationPeriod1 { get; init; } = 5;
    public float rotationPeriod2 { get; init; } = 6;

    protected override void Created()
    {
        Events<RayAnimatorEvents>().Start += OnStart;
        Events<RayAnimatorEvents>().Stop += OnStop;
    }

    void OnStart() => isTurning = true;
    void OnStop() => isTurning = false;

    void ILastStep.LastStep()
    {
        if (!isTurning) return;
        rays1.Transform.Angle += Scene.Clock.Delta * MathF.Tau / rotationPeriod1;
        rays2.Transform.Angle -= Scene.Clock.Delta * MathF.Tau / rotationPeriod2;
    }
}

/// <summary>Rotates its object continuously.</summary>
public sealed class RayAnimator : Component, ILastStep
{
    const float Period = 1.2f;

    protected override void Created() => Owner.PivotInMiddle();

    void ILastStep.LastStep() => Transform.Angle += Scene.Clock.Delta * MathF.Tau / Period;
}
