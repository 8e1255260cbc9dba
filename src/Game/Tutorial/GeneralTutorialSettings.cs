using System.Text.Json.Serialization;

namespace Game;

/// <summary>What the tutorial's stand-in for the server answers in each phase.</summary>
public sealed class GeneralTutorialSettings : SettingsTemplate
{
    public List<TutorialPhaseMap> tutorialMap { get; init; } = [];

    /// <summary>The settings of the phase with this id; null if it has none.</summary>
    public TutorialPhaseSettings? this[int phaseId] => tutorialMap.Find(phase => phase.id == phaseId)?.settings;
}

public sealed class TutorialPhaseMap
{
    public int id { get; init; }
    public TutorialPhaseSettings? settings { get; init; }
}

public sealed class TutorialPhaseSettings
{
    public PotionObject BrewingPotion { get; init; } = new();

    /// <summary>Where the sold potion was brewed.</summary>
    public byte GameLevel { get; init; }
    public List<ItemObject> purchaseableItems { get; init; } = [];

    /// <summary>What a purchase brings, and what moves from the storeroom to the room.</summary>
    public ItemObject PurchasedItem { get; init; } = new();

    // The account after the phase's sale, purchase or move.
    public double NewIngameBalance { get; init; }
    public double NewPremiumBalance { get; init; }
    public long NewExpirienceValue { get; init; }
    public long NextLevelExpirience { get; init; }
    public float IntrinsicPower { get; init; }
    public float FullPower { get; init; }

    [JsonIgnore]
    public StoreItem[] PurchaseableItems => [.. purchaseableItems.Select(item => item.StoreItem)];

    internal MultiCurrency NewBalance => new() { Premium = NewPremiumBalance, Ingame = NewIngameBalance };
}
