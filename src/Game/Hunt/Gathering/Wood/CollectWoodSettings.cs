using SkiaSharp;

namespace Game;

public sealed class CollectWoodSettings : SettingsTemplate
{
    public WoodLevel[] woodLevels { get; init; } = [];

    /// <summary>The segments of the trunk, from top to bottom.</summary>
    public WoodType[] regularWoodTypes { get; init; } = [];
    public WoodType specialWoodType { get; init; } = new(0, 0, SKColors.White);

    /// <summary>The type of the segment in which the special one lies.</summary>
    public int centralWoodSegmentType { get; init; }

    /// <summary>How far the middle of the special segment may lie from the middle of the central one, measured like a chance.</summary>
    public float specialWoodTypeDistance { get; init; }

    /// <summary>The segments' colours by type. Each further wood level begins one colour later.</summary>
    public SKColor[] segmentsColors { get; init; } = [];

    // The speed of the axe, in radians per second; there and back is 2π.
    public float minimumVelocity { get; init; }
    public float maximumVelocity { get; init; }

    // Unused: the time and the distance of a strike, which CollectWoodView animates.
    public float hitDuration { get; init; }
    public float hitXDisplacement { get; init; }
}

/// <summary>The tree of a game level.</summary>
public sealed record WoodLevel(byte level, Picture sprite);

/// <param name="type">The zone reported for a hit; 0 would be a miss.</param>
/// <param name="chance">The segment's height, relative to all regular segments.</param>
public sealed record WoodType(int type, float chance, SKColor color);
