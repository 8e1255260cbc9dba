namespace Server;

/// <summary>Sells storeroom, modifier and potion cells beyond those of the player's level.</summary>
public sealed class ExtraCells(FeeTable fees, LevelTable levels, Purse purse, Push push) : IRules
{
    public MultiCurrency GetExtraStoreroomCellPrice(Player player) =>
        Price(
            fees.ExtraStoreroomCell, player.Data.MaxStoreroomStorage - LevelOf(player).StoreroomCells, ServerError.P_ErrorPurchasingStoreroomCellLK);

    public MultiCurrency GetExtraModifierCellPrice(Player player) =>
        Price(fees.ExtraModifierCell, player.Data.MaxModifierStorage - LevelOf(player).ModifierCells, ServerError.P_ErrorPurchasingModifierCellLK);

    public MultiCurrency GetExtraPotionCellPrice(Player player) =>
        Price(fees.ExtraPotionCell, player.Data.MaxPotionStorage - LevelOf(player).PotionCells, ServerError.P_MaximumPotionCellsLK);

    public bool PurchaseExtraStoreroomCell(Player player)
    {
        purse.Pay(player, GetExtraStoreroomCellPrice(player));
        push.To(player).OnStoreroomStorageChanged(++player.Data.MaxStoreroomStorage);
        return true;
    }

    public bool PurchaseExtraModifierCell(Player player)
    {
        purse.Pay(player, GetExtraModifierCellPrice(player));
        push.To(player).OnModifierStorageChanged(++player.Data.MaxModifierStorage);
        return true;
    }

    public bool PurchaseExtraPotionCell(Player player)
    {
        purse.Pay(player, GetExtraPotionCellPrice(player));
        push.To(player).OnPotionStorageChanged(++player.Data.MaxPotionStorage);
        return true;
    }

    /// <summary>Refuses when the maximum number of extra cells has been bought.</summary>
    static MultiCurrency Price(Fee fee, int bought, ServerError refusal) =>
        bought < fee.Most ? fee.After(bought) : throw new Refusal(refusal);

    LevelRow LevelOf(Player player) => levels.Level(player.Data.Level);
}
