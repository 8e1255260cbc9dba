using System.Numerics;

namespace Game;

/// <summary>The wall before the mine shaft. Lengths are in world units, times in seconds.</summary>
public sealed class CrashwallSettings : SettingsTemplate
{
    /// <summary>Names of <see cref="WallTemplates"/>; each new wall is made from a random one.</summary>
    public string[] wallTemplates { get; init; } = [];

    /// <summary>How often the wall swings to and fro when it is hit.</summary>
    public int shakeCount { get; init; }
    public Vector3 initialAmplitude { get; init; }
    public float shakingPeriod { get; init; }

    /// <summary>Hits without a pickaxe; after them the player is told to buy one.</summary>
    public int maxInactivePickaxeTaps { get; init; }

    /// <summary>Hits with a pickaxe before the one that breaks the wall.</summary>
    public int maxActivePickaxeTaps { get; init; }

    /// <summary>
    /// Where a hit's effect stands, relative to the tap. It is also the lower left corner of <see cref="tapBoundsSize"/>, so half of that size
    /// to the left and below puts the hit around the tap.
    /// </summary>
    public Vector3 initialEffectPosition { get; init; }
    public Vector3 initialEffectScale { get; init; }
    public float minEffectScaleFactor { get; init; }
    public float maxEffectScaleFactor { get; init; }

    /// <summary>The size of the area out of which a hit with the pickaxe knocks pieces.</summary>
    public Vector2 tapBoundsSize { get; init; }

    public float fadeoutTime { get; init; }

    /// <summary>The offer that is selected in the gem shop when the player needs gems for a pickaxe.</summary>
    public int premiumStoreOfferIndex { get; init; }
}
