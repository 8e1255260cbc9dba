using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The settings of a particle effect. Lengths are in the object's local units, times in seconds, angles in degrees (0 is right, 90 is up).
/// Curves run over a particle's lifetime, from 0 to 1.
/// </summary>
public sealed record ParticleTemplate(Picture Picture)
{
    /// <summary>Particles emitted per second during <see cref="Duration"/>.</summary>
    public float Rate { get; init; }

    /// <summary>Particles emitted at once at the start of each loop.</summary>
    public int Burst { get; init; }
    public float Duration { get; init; } = 1;
    public bool Loops { get; init; }

    public Spread Life { get; init; } = 1;
    public Spread Direction { get; init; } = (0, 360);
    public Spread Speed { get; init; }
    public Vector2 Gravity { get; init; }

    /// <summary>The width of a particle.</summary>
    public Spread Size { get; init; } = Picture.Width;
    public Curve SizeOverLife { get; init; } = new((0, 1));

    public Spread Angle { get; init; }

    /// <summary>Rotation speed in degrees per second.</summary>
    public Spread Spin { get; init; }

    /// <summary>A gradient of evenly spaced colours over a particle's lifetime.</summary>
    public SKColor[] Colors { get; init; } = [SKColors.White];
    public Curve Opacity { get; init; } = new((0, 1), (0.6f, 1), (1, 0));

    internal SKColor ColorAt(float life)
    {
        var place = life * (Colors.Length - 1);
        var i = Math.Min((int)place, Colors.Length - 1);
        var color = Colors[i].Blend(Colors[Math.Min(i + 1, Colors.Length - 1)], place - i);
        return color.WithAlpha((byte)(color.Alpha * Opacity.At(life).ToShare()));
    }
}
