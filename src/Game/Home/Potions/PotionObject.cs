namespace Game;

/// <summary>A brewed potion as written in a settings file, for scripted play. Each read of a record builds a new one.</summary>
public sealed class PotionObject
{
    public long id { get; init; }
    public byte level { get; init; }
    public ulong experience { get; init; }
    public double power { get; init; }
    public double ingamePrice { get; init; }
    public double premiumPrice { get; init; }
    public byte gameLevel { get; init; }

    /// <summary>Seconds until the potion is ready.</summary>
    public long readyAfter { get; init; }
    public bool doubled { get; init; }

    /// <summary>In percent.</summary>
    public float doubleChance { get; init; }

    /// <summary>The potion without its power and brewing state.</summary>
    public Potion Potion => new() { Id = id, Level = level, Experience = experience, Price = Price };

    public TemporaryPotion TemporaryPotion => new()
    {
        Id = id,
        Level = level,
        Experience = experience,
        Price = Price,
        Power = new() { Value = power },
        GameLevel = gameLevel,
        BrewingTime = readyAfter,
        ReadyAfter = readyAfter,
        Doubled = doubled,
        DoubleChance = doubleChance
    };

    MultiCurrency Price => new() { Premium = premiumPrice, Ingame = ingamePrice };
}
