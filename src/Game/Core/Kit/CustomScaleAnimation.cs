using System.Numerics;

namespace Game;

/// <summary>Pulses its object's scale to draw attention, wherever the object is placed by its edge.</summary>
public sealed class CustomScaleAnimation : Component, IFrameStep
{
    Vector3 _originalScale;

    /// <summary>Largest change of scale in either direction.</summary>
    public float amplitude { get; init; } = 0.1f;

    /// <summary>Pulse speed in radians per second; 2π is one pulse per second.</summary>
    public float angularVelocity { get; init; } = 1;

    protected override void Created()
    {
        _originalScale = Transform.LocalScale;
        Owner.PivotInMiddle();
    }

    void IFrameStep.FrameStep()
    {
        if (!Owner.IsShown) return;
        var growth = amplitude * (float)Math.Sin(Scene.Clock.Time * angularVelocity);
        Transform.LocalScale = _originalScale + new Vector3(growth, growth, 0);
    }
}
