namespace Game;

public sealed class GatherWeedsSettings : SettingsTemplate
{
    /// <summary>Between the pads and around them.</summary>
    public float cellGap { get; init; }

    /// <summary>Seconds.</summary>
    public float weedGrowTime { get; init; } = 5;

    /// <summary>The share of it that one splash of water saves.</summary>
    public float weedGrowDelta { get; init; } = 0.2f;

    public byte maxGameLevel { get; init; } = 10;
    public byte maxWeedLevel { get; init; } = 26;
    public int maxWeedsInCauldron { get; init; } = 10;

    /// <summary>What every field begins with.</summary>
    public int initialWeedPadsCount { get; init; } = 6;

    // Under these keys the device remembers both.
    public string storedCauldronsKey { get; init; } = "StoredCauldrons";
    public string storedWeedsKey { get; init; } = "StoredWeeds";
}
