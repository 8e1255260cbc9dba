namespace Game;

/// <summary>Makes a thing soft: it stands on its pivot, gives way when somebody pokes it, and swings back by itself.</summary>
public sealed class Softness : Component, IFrameStep
{
    // How hard it swings back, and how soon it comes to rest.
    const float Spring = 260, Friction = 13;

    float stretch;
    float stretchSpeed;
    float angle;
    float angleSpeed;

    /// <summary>Degrees by which it leans over, counter-clockwise.</summary>
    public float Lean { get; set; }

    /// <summary>0.1 is a tenth higher, and thinner.</summary>
    public float Stretch { get; set; }

    /// <summary>How much it moves when nobody touches it, as if it breathed.</summary>
    public float Breath { get; init; }

    /// <summary>Above 0 upwards, below 0 it is squashed.</summary>
    public void Poke(float strength) => stretchSpeed += strength;

    public void Nudge(float degreesPerSecond) => angleSpeed += degreesPerSecond;

    public void StandUp() => (Lean, Stretch) = (0, 0);

    /// <summary>The same at once.</summary>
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
        Apply(Breath == 0 ? 0 : Breath * MathF.Sin((float)(Scene.Clock.Time * 2.4 % Math.Tau) + Transform.WorldPosition.X));
    }

    void Apply(float breath)
    {
        var high = Math.Clamp(1 + stretch + breath, 0.4f, 1.8f);
        Transform.LocalScale = new(1 / MathF.Sqrt(high), high, 1);
        Transform.Angle = angle;
    }
}
