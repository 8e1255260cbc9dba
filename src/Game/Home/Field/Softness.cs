namespace Game;

/// <summary>Squashes, stretches and tilts an object around its pivot, using damped springs.</summary>
public sealed class Softness : Component, IFrameStep
{
    // Spring stiffness in 1/s², damping in 1/s.
    const float Spring = 260, Friction = 13;

    float stretch;
    float stretchSpeed;
    float angle;
    float angleSpeed;

    /// <summary>The tilt to settle at, in degrees counter-clockwise.</summary>
    public float Lean { get; set; }

    /// <summary>The stretch to settle at: 0.1 makes the object 10 % taller and correspondingly thinner.</summary>
    public float Stretch { get; set; }

    /// <summary>Amplitude of the idle pulsing, as a fraction of the height.</summary>
    public float breath { get; init; }

    /// <summary>Adds vertical spring velocity, in heights per second: positive stretches, negative squashes.</summary>
    public void Poke(float strength) => stretchSpeed += strength;

    public void Nudge(float degreesPerSecond) => angleSpeed += degreesPerSecond;

    public void StandUp() => (Lean, Stretch) = (0, 0);

    /// <summary>Resets tilt and stretch immediately, without animation.</summary>
    public void Rest()
    {
        (Lean, Stretch, stretch, stretchSpeed, angle, angleSpeed) = (0, 0, 0, 0, 0, 0);
        Apply(0);
    }

    void IFrameStep.FrameStep()
    {
        var step = Math.Min(Scene.Clock.Delta, 1 / 30f);
        stretchSpeed += ((Stretch - stretch) * Spring - stretchSpeed * Friction) * step;
        stretch += stretchSpeed * step;
        angleSpeed += ((Lean - angle) * Spring - angleSpeed * Friction) * step;
        angle += angleSpeed * step;
        Apply(breath == 0 ? 0 : breath * MathF.Sin((float)(Scene.Clock.Time * 2.4 % Math.Tau) + Transform.WorldPosition.X));
    }

    void Apply(float breath)
    {
        var high = Math.Clamp(1 + stretch + breath, 0.4f, 1.8f);
        Transform.LocalScale = new(1 / MathF.Sqrt(high), high, 1);
        Transform.Angle = angle;
    }
}
