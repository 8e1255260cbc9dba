namespace Game;

/// <summary>Upgrades an item's level. A subclass supplies the server calls, and may have its own rule for the button.</summary>
public abstract class ItemLevelPanel : ItemStepPanel<ItemLevelUpgradeActivator>
{
    protected PriceAndBuyButton levelUpgradeButton => buyButton;

    /// <summary>Buys the next level of the item shown. A fee in premium needs confirmation.</summary>
    public void UpgradeItemLevel()
    {
        if (currentItem is not { } item || stepPayment is not { Fee: var fee }) return;
        if (fee.Premium <= 0) Pay(item.Id);
        else Events<GlobalUIEvents>().Ask(Terms.UI.ItemLevelPanel_UpgradeItemLevelMessage.With(fee.ControlFormat()), () => Pay(item.Id));
    }

    protected abstract Task<ItemPowerPayment> GetItemUpgradeFeeAsync(long itemId);

    protected abstract Task<bool> UpgradeItemLevelAsync(long itemId);

    /// <summary>Called with (false, null) when the panel gets another item, and again when that item's fee has arrived.</summary>
    protected virtual void SetLevelUpgradeButton(bool butonActive, MultiCurrency? fee) => BindBuyButton(butonActive, fee, UpgradeItemLevel);

    protected sealed override (byte Taken, byte Most) StepsOf(Item item) => (item.Level, item.MaxLevel);

    protected sealed override Task<ItemPowerPayment> GetFeeAsync(long itemId) => GetItemUpgradeFeeAsync(itemId);

    protected sealed override Task<bool> TakeStepAsync(long itemId) => UpgradeItemLevelAsync(itemId);

    protected sealed override void SetBuyButton(bool isShown, MultiCurrency? fee) => SetLevelUpgradeButton(isShown, fee);
}

public sealed class ItemLevelUpgradeActivator : ButtonActivationController;
