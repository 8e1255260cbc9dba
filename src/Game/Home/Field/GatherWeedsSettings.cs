namespace Game;

public sealed class GatherWeedsSettings : SettingsTemplate
{
    /// <summary>The gap between and around the pads, in canvas units.</summary>
    public float cellGap { get; init; }

    /// <summary>Seconds that one weed takes to grow.</summary>
    public float weedGrowTime { get; init; } = 5;

    /// <summary>Growth added by one watering, as a fraction of full growth.</summary>
    public float weedGrowDelta { get; init; } = 0.2f;

    public byte maxGameLevel { get; init; } = 10;
    public byte maxWeedLevel { get; init; } = 26;
    public byte maxPotionLevel { get; init; } = 26;
    public int maxWeedsInCauldron { get; init; } = Limits.WeedsInCauldron;

    /// <summary>The number of pads that are unlocked from the start on every field.</summary>
    public int initialWeedPadsCount { get; init; } = Limits.InitialWeedPads;

    // Keys in the device's preferences.
    public string storedCauldronsKey { get; init; } = "StoredCauldrons";
    public string storedWeedsKey { get; init; } = "StoredWeeds";

    /// <summary>The number of unlocked pads on the account's field at a game level.</summary>
    public int ActivePads(AccountData account, byte gameLevel) => initialWeedPadsCount + account.GatherWeedsPads.ElementAtOrDefault(gameLevel - 1);

    /// <summary>The highest weed level that this field can give, and that the server accepts: each merge level needs one more pad.</summary>
    public int HighestWeed(AccountData account, byte gameLevel) => gameLevel + ActivePads(account, gameLevel) - 1;
}
