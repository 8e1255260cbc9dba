namespace Game;

/// <summary>The upgrade window for room items, except the special items of the shaft event, which have their own window.</summary>
public sealed class ItemManipulationWindow : ItemWindow
{
    protected override bool ItemRealm(Item item) => !item.Special;

    protected override void Created()
    {
        base.Created();
        Events<ItemManipulationEvents>().OpenItemManipulationWindow += OnOpenItemManipulationWindow;
        Events<ItemManipulationEvents>().CloseItemWindow += OnCloseItemWindow;
    }

    protected override void OnGameContextActivated(string name, long arg)
    {
        base.OnGameContextActivated(name, arg);
        if (name == nameof(LogoutScreenGameContext)) Events<ItemManipulationEvents>().CloseItemWindow?.Invoke();
    }
}

public sealed class ItemManipulationWindowCloseButton() : EventButton<ItemManipulationEvents>(items => items.CloseItemWindow?.Invoke());

public sealed class ItemManipulationWindowContextCheck : TutorialContextCheck
{
    public ItemManipulationWindowContextCheck()
    {
        EVGlobal.Events<ItemManipulationEvents>().OpenItemManipulationWindow += _ => Activate();
        EVGlobal.Events<ItemManipulationEvents>().CloseItemWindow += Deactivate;
    }
}

public sealed class RegularItemLevelPanel : ItemLevelPanel
{
    protected override Task<ItemPowerPayment> GetItemUpgradeFeeAsync(long itemId) => LocalHub.GetItemUpgradeFee(itemId);

    protected override Task<bool> UpgradeItemLevelAsync(long itemId) => LocalHub.UpgradeItemLevel(itemId);
}

/// <summary>Enchants an item. Enchanting is cheap, so there is no confirmation.</summary>
public sealed class EnchantmentPanel : ItemStepPanel<ItemEnchantmentButtonActivator>
{
    /// <summary>Buys the next enchantment of the item shown. Does nothing until its fee has arrived.</summary>
    public void EnchantItem()
    {
        if (currentItem is { } item && stepPayment is not null) Pay(item.Id);
    }

    protected override void SetBuyButton(bool isShown, MultiCurrency? fee) => BindBuyButton(isShown, fee, EnchantItem);

    protected override (byte Taken, byte Most) StepsOf(Item item) => (item.EnchantementLevel, item.MaxEnchantmentLevel);

    protected override Task<ItemPowerPayment> GetFeeAsync(long itemId) => LocalHub.GetItemEnchantmentFee(itemId);

    protected override Task<bool> TakeStepAsync(long itemId) => LocalHub.EnchantItem(itemId);
}

public sealed class ItemEnchantmentButtonActivator : ButtonActivationController;
