using System.Numerics;

namespace Game;

/// <summary>Lengths are in world units, times in seconds.</summary>
public sealed class CollectCottonSettings : SettingsTemplate
{
    public CottonLevel[] cottonLevels { get; init; } = [];

    // The drag of the claw while it sinks, and at all other times.
    public float movingLinearDrag { get; init; }
    public float stoppingLinearDrag { get; init; } = 1;

    /// <summary>Makes the claw swing at the start of an attempt.</summary>
    public Vector2 initialForce { get; init; } = new(2000, 0);

    /// <summary>Where the rope's anchor rests, and where it returns to.</summary>
    public Vector3 topPoint { get; init; } = new(0, 6, 0);

    /// <summary>The lowest height of the anchor, and the middle of its sway.</summary>
    public Vector3 bottomPoint { get; init; } = new(0, 1.2f, 0);

    /// <summary>In radians per second.</summary>
    public float anchorWaveFrequency { get; init; } = 6;
    public float anchorWaveAmplitude { get; init; } = 0.02f;
    public float anchorDownMeanSpeed { get; init; } = 0.35f;
    public float anchorUpMeanSpeed { get; init; } = 1.2f;

    /// <summary>How long the anchor waits at the bottom.</summary>
    public float bottomDelay { get; init; } = 3;

    /// <summary>The sprouts of a bush. Each has a cell of the grid to itself.</summary>
    public int sproutCount { get; init; } = 10;
    public int gridXCells { get; init; } = 6;
    public int gridYCells { get; init; } = 4;

    /// <summary>How far the sprouts are scattered, as a share of a cell.</summary>
    public float maxCenterDisplacement { get; init; } = 0.5f;

    /// <summary>The kinds of sprouts. Each entry is drawn equally often, so a common kind has several.</summary>
    public CottonSproutParam[] cottonSproutParams { get; init; } = [];

    // Unused: the gravity of the claw, and a rope for RopePhysics.
    public float movingGravityScale { get; init; } = 1;
    public float stoppingGravityScale { get; init; } = 1;
    public float nodeMass { get; init; } = 1;
    public float hookMass { get; init; } = 10;
    public float nodeStiffness { get; init; } = 0.5f;
    public int nodesCount { get; init; } = 30;
    public float nodeDistance { get; init; } = 0.15f;
    public int relaxationIterationsCount { get; init; } = 20;
    public float dampeningFactor { get; init; } = 0.9f;
    public float initialForcePeriod { get; init; } = 0.5f;
}

/// <summary>The bush of a game level.</summary>
public sealed record CottonLevel(byte level, Picture sprite);

/// <param name="zoneId">The zone reported for a catch; 0 would be a miss.</param>
public sealed record CottonSproutParam(int zoneId, float scale, Picture sprite);
