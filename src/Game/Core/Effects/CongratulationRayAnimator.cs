namespace Game;

/// <summary>Two layers of rays that turn against each other while there is something to be glad about.</summary>
public sealed class CongratulationRayAnimator : GameComponent, ILastStep
{
    bool isTurning;

    public required SceneObject rays1 { get; init; }
    public required SceneObject rays2 { get; init; }

    /// <summary>In seconds for 6.28 degrees.</summary>
    public float rotationPeriod1 { get; init; } = 5;
    public float rotationPeriod2 { get; init; } = 6;

    protected override void Created()
    {
        Events<RayAnimatorEvents>().Start += () => isTurning = true;
        Events<RayAnimatorEvents>().Stop += () => isTurning = false;
    }

    void ILastStep.LastStep()
    {
        if (!isTurning) return;
        rays1.Transform.Angle += Scene.Clock.Delta * MathF.Tau / rotationPeriod1;
        rays2.Transform.Angle -= Scene.Clock.Delta * MathF.Tau / rotationPeriod2;
    }
}

/// <summary>Rays that always turn.</summary>
public sealed class RayAnimator : Component, ILastStep
{
    const float Period = 1.2f;

    void ILastStep.LastStep() => Transform.Angle += Scene.Clock.Delta * MathF.Tau / Period;
}
