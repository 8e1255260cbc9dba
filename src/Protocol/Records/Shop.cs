namespace RPC;

/// <summary>An offer in the shop. The record's Id identifies the offer, not an owned item.</summary>
public interface IStoreItem
{
    MultiCurrency Price { get; set; }
    bool IsNew { get; set; }
}

public sealed class StoreItem : Item, IStoreItem
{
    public MultiCurrency Price { get; set; } = new();
    public bool IsNew { get; set; }
}

public sealed class StoreItemExtension : ItemExtension, IStoreItem
{
    public MultiCurrency Price { get; set; } = new();
    public bool IsNew { get; set; }
}

public sealed class StoreItemModifier : ItemModifier, IStoreItem
{
    public MultiCurrency Price { get; set; } = new();
    public bool IsNew { get; set; }
}

public sealed class BattleEnergyOfferProduct
{
    public long Id { get; set; }
    public string OfferId { get; set; } = "";
    public MultiCurrency Price { get; set; } = new();
    public double BattleEnergy { get; set; }
    public string Description { get; set; } = "";
}

public enum AdActionType : uint
{
    None,
    LowSpellReward,
    AccelerateMission,
    RefreshMissions,
    GetWeedPad,
    GetCraftAttempt,
    AcceleratePotion,
    ExtraBattleReward,
}

/// <summary>A video that the player may watch instead of paying.</summary>
public sealed class AdPlacement
{
    public string PlacementId { get; set; } = "";
    public AdActionType Action { get; set; }
}
