using System.Numerics;

namespace Game;

/// <summary>Lets its object pulse, so that it is noticed.</summary>
public sealed class CustomScaleAnimation : Component, IFrameStep
{
    Vector3 originalScale;

    /// <summary>How much larger and smaller it becomes.</summary>
    public float amplitude { get; init; } = 0.1f;

    /// <summary>In a second, and 2 pi is one time.</summary>
    public float angularVelocity { get; init; } = 1;

    protected override void Created() => originalScale = Transform.LocalScale;

    void IFrameStep.FrameStep()
    {
        if (!Owner.IsShown) return;
        var growth = amplitude * (float)Math.Sin(Scene.Clock.Time * angularVelocity);
        Transform.LocalScale = originalScale + new Vector3(growth, growth, 0);
    }
}
