namespace Game;

/// <summary>
/// Previews the next step of an item upgrade, such as a level, and holds the button that buys it. Only the response to the latest fee
/// request is shown, so the fee on the button is the one that will be charged.
/// </summary>
/// <typeparam name="TActivator">The component that enables and disables the buy button.</typeparam>
public abstract class ItemStepPanel<TActivator> : GameComponent, IItemPanel where TActivator : ButtonActivationController
{
    long currentItemId;
    int latestRequest;

    // ItemStepPanelView attaches these to its objects.
    internal readonly LevelStatPanel levelStatPanel = new();
    internal readonly PowerStatPanel basePowerStatPanel = new();
    internal readonly PowerStatPanel fullPowerStatPanel = new();
    internal readonly PriceAndBuyButton buyButton = new();

    /// <summary>Shown instead of the buy button when there is no next step.</summary>
    internal SceneObject maxedNote = null!;

    /// <summary>The number of steps that the item has taken, and its current maximum.</summary>
    protected abstract (byte Taken, byte Most) StepsOf(Item item);

    protected abstract Task<ItemPowerPayment> GetFeeAsync(long itemId);

    /// <summary>Asks the server for the upgrade and returns whether it succeeded. The changed item arrives by a push.</summary>
    protected abstract Task<bool> TakeStepAsync(long itemId);

    /// <summary>Override to ask the player for confirmation before upgrading.</summary>
    protected virtual void Confirm(MultiCurrency fee, Action takeStep) => takeStep();

    public void Setup(Item? item)
    {
        latestRequest++;
        buyButton.SetListener(null);
        if (item?.Id != currentItemId) Clear();
        currentItemId = item?.Id ?? 0;
        if (item is not null) FillAsync(item, latestRequest).Forget("Getting the fee of an item upgrade");
    }

    async Task FillAsync(Item item, int request)
    {
        var payment = await BusyServerCall.GetAsync(GetFeeAsync(item.Id));
        if (request == latestRequest) Show(item, payment);
    }

    /// <param name="payment">Null if the fee request failed; then only the item's base power is shown.</param>
    internal void Show(Item item, ItemPowerPayment? payment)
    {
        latestRequest++;
        if (payment is null) Clear();
        basePowerStatPanel.Setup(item.Power.Base.Value);
        if (payment is null) return;

        var (taken, most) = StepsOf(item);
        var hasNext = taken < most;
        Log.Info($"[{GetType().Name}.{nameof(Setup)}] currentLevel={taken}, maxLevel={most}, skipNext={!hasNext}");
        fullPowerStatPanel.Setup(item.Power.Full.Value, hasNext ? payment.NextLevelPower.Full.Value : null);
        levelStatPanel.Setup(taken, hasNext ? (byte)(taken + 1) : null);
        maxedNote.Active = !hasNext;
        buyButton.Owner.Active = hasNext;
        Locked<TActivator>.Set(isActive: true);
        buyButton.Setup(payment.Fee);
        buyButton.SetListener(() => Confirm(payment.Fee, () => PayAsync(item.Id).Forget("Upgrading an item")));
    }

    /// <summary>Buys the step. On success the button stays disabled until the next fee arrives, because the fee shown is out of date.</summary>
    async Task PayAsync(long itemId)
    {
        Locked<TActivator>.Set(isActive: false);
        if (!await BusyServerCall.GetAsync(TakeStepAsync(itemId))) Locked<TActivator>.Set(isActive: true);
    }

    void Clear()
    {
        basePowerStatPanel.Setup(null);
        fullPowerStatPanel.Setup(null);
        levelStatPanel.Setup(null);
        maxedNote.Active = buyButton.Owner.Active = false;
    }
}

/// <summary>Upgrades an item's level. A fee in premium needs confirmation.</summary>
public abstract class ItemLevelPanel : ItemStepPanel<ItemLevelUpgradeActivator>
{
    protected override (byte Taken, byte Most) StepsOf(Item item) => (item.Level, item.MaxLevel);

    protected override void Confirm(MultiCurrency fee, Action takeStep)
    {
        if (fee.Premium > 0) Events<GlobalUIEvents>().Ask(Terms.UI.ItemLevelPanel_UpgradeItemLevelMessage.With(fee.ControlFormat()), takeStep);
        else takeStep();
    }
}

public sealed class ItemLevelUpgradeActivator : ButtonActivationController;
