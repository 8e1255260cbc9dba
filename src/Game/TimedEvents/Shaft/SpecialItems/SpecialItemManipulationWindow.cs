namespace Game;

/// <summary>The window of a pickaxe. Opens over the home room and over the shaft.</summary>
public sealed class SpecialItemManipulationWindow : ItemWindow
{
    protected override bool ItemRealm(Item item) => item.Special;

    protected override void Created()
    {
        base.Created();
        Events<SpecialItemManipulationEvents>().OpenItemManipulationWindow += OnOpenItemManipulationWindow;
        Events<SpecialItemManipulationEvents>().CloseItemWindow += OnCloseItemWindow;
    }

    protected override void OnGameContextActivated(string name, long arg)
    {
        base.OnGameContextActivated(name, arg);
        if (name == nameof(LogoutScreenGameContext)) Events<SpecialItemManipulationEvents>().CloseItemWindow?.Invoke();
    }
}

public sealed class SpecialItemManipulationWindowCloseButton()
    : EventButton<SpecialItemManipulationEvents>(items => items.CloseItemWindow?.Invoke());

public sealed class SpecialItemManipulationWindowContextCheck : TutorialContextCheck
{
    public SpecialItemManipulationWindowContextCheck()
    {
        EVGlobal.Events<SpecialItemManipulationEvents>().OpenItemManipulationWindow += _ => Activate();
        EVGlobal.Events<SpecialItemManipulationEvents>().CloseItemWindow += Deactivate;
    }
}

/// <summary>Shows a pickaxe with its name and level.</summary>
public sealed class SpecialItemViewPanel : GameComponent, IItemPanel
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }
    public required Frame card { get; init; }
    public required Text itemNameText { get; init; }
    public required Text itemLevelText { get; init; }

    public void Setup(Item? item)
    {
        uiItemPresentation.Create(item);
        card.Look = Skin.Card(item?.Rarity ?? Rarity.Common);
        (itemNameText.Content, itemLevelText.Content) = (item?.Name ?? "", $"{item?.Level}");
    }
}

/// <summary>Upgrades a pickaxe, as long as its shaft is open.</summary>
public sealed class SpecialItemLevelPanel : ItemLevelPanel
{
    /// <summary>Shown for a pickaxe whose shaft is closed.</summary>
    public required SceneObject brokenItemLabel { get; init; }

    ItemLevelUpgradeActivator upgradeActivator => field ??= levelUpgradeButton.Owner.Get<ItemLevelUpgradeActivator>();

    protected override Task<ItemPowerPayment> GetItemUpgradeFeeAsync(long itemId) => LocalHub.GetSpecialItemUpgradeFee(itemId);

    protected override Task<bool> UpgradeItemLevelAsync(long itemId) => LocalHub.UpgradeSpecialItemLevel(itemId);

    /// <summary>The answers to several questions arrive in their order, so the button ends up right.</summary>
    protected override void SetLevelUpgradeButton(bool butonActive, MultiCurrency? fee)
    {
        upgradeActivator.SetDefaultInteractivity(true);
        brokenItemLabel.Active = false;
        if (currentItem is not { Special: true } item) base.SetLevelUpgradeButton(butonActive, fee);
        else Events<ShaftEventInterfaceEvents>().CheckActiveShaftEventSpecialItem?.Invoke(
            item.Id, () => base.SetLevelUpgradeButton(butonActive, fee), () =>
            {
                base.SetLevelUpgradeButton(butonActive, null);
                Debug.Log(this, $"levelUpgradeButton active={levelUpgradeButton.Owner.ActiveInHierarchy}", nameof(SetLevelUpgradeButton));
                upgradeActivator.SetDefaultInteractivity(false);
                brokenItemLabel.Active = true;
            });
    }
}
