using SkiaSharp;

namespace Game;

public sealed class CollectMetalSettings : SettingsTemplate
{
    /// <param name="type">The zone reported for a hit.</param>
    /// <param name="width">The zone's share of the radius, relative to the other zones.</param>
    /// <param name="color">The zone's colour in the picture of the ring.</param>
    public sealed record RingParameter(byte type, float width, SKColor color);

    public MetalCrystalType[] metalCrystalTypes { get; init; } = [];

    /// <summary>How many places of a rock get a crystal of a random type. The others get <see cref="fixedCrystalType"/>.</summary>
    public int randomCrystalCount { get; init; } = 5;
    public int fixedCrystalType { get; init; } = 1;

    /// <summary>Seconds until the target ring has closed.</summary>
    public float contractTime { get; init; } = 2;

    /// <summary>The zones of the ring, from the outermost to the innermost.</summary>
    public RingParameter[] ringParameters { get; init; } = [];

    // Unused: the lengths of both lists.
    public int metalCrystalTypesCount { get; init; } = 3;
    public int metalRingZonesCount { get; init; } = 4;
}

/// <param name="color">The crystal's colour if it has no picture.</param>
/// <param name="chance">The weight in the random draw. The chances of all types add up to 1.</param>
public sealed record MetalCrystalType(int type, Picture? sprite, Picture? selectedSprite, SKColor color, float chance);
