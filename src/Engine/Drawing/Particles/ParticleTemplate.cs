using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// What an effect of many small pictures looks like. Lengths are in the units of the object on which it plays, times in
/// seconds, angles in degrees: 0 is to the right, 90 up. Curves run over a particle's life, from 0 to 1.
/// </summary>
public sealed record ParticleTemplate(Picture Picture)
{
    /// <summary>How many appear in a second, as long as <see cref="Duration"/> lasts.</summary>
    public float Rate { get; init; }

    /// <summary>How many appear together at the beginning, and again with each loop.</summary>
    public int Burst { get; init; }
    public float Duration { get; init; } = 1;
    public bool Loops { get; init; }

    public Spread Life { get; init; } = 1;
    public Spread Direction { get; init; } = (0, 360);
    public Spread Speed { get; init; }
    public Vector2 Gravity { get; init; }

    /// <summary>The width of the picture.</summary>
    public Spread Size { get; init; } = Picture.Width;
    public Curve SizeOverLife { get; init; } = new((0, 1));

    public Spread Angle { get; init; }

    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; init; }

    /// <summary>From the first to the last, evenly over a life.</summary>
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
