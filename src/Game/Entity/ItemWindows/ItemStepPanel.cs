namespace Game;

/// <summary>
/// Previews the next step of an item upgrade, such as a level, and holds the button that buys it. Only the response to the latest fee
/// request is shown, so the fee on the button is the one that will be charged.
/// </summary>
/// <typeparam name="TActivator">The component that enables and disables the buy button.</typeparam>
public abstract class ItemStepPanel<TActivator> : GameComponent, IItemPanel where TActivator : ButtonActivationController
{
    int latestRequest;

    /// <summary>The full power of <see cref="currentItem"/> when it was last set up.</summary>
    double powerBefore;

    // ItemStepPanelView attaches these to its objects.
    internal readonly LevelStatPanel levelStatPanel = new();
    internal readonly PowerStatPanel basePowerStatPanel = new();
    internal readonly PowerStatPanel fullPowerStatPanel = new();
    internal readonly PriceAndBuyButton buyButton = new();

    /// <summary>Shown instead of the buy button when there is no next step.</summary>
    internal SceneObject maxedNote = null!;

    protected Item? currentItem { get; private set; }

    /// <summary>The fee and the result of the next step; null until the server has sent them for <see cref="currentItem"/>.</summary>
    protected ItemPowerPayment? stepPayment { get; private set; }

    /// <summary>The number of steps that the item has taken, and its current maximum.</summary>
    protected abstract (byte Taken, byte Most) StepsOf(Item item);

    protected abstract Task<ItemPowerPayment> GetFeeAsync(long itemId);

    /// <summary>Asks the server for the upgrade and returns whether it succeeded. The changed item arrives by a push.</summary>
    protected abstract Task<bool> TakeStepAsync(long itemId);

    /// <summary>Shows the buy button with a fee, or hides it. An override decides what a press does.</summary>
    protected abstract void SetBuyButton(bool isShown, MultiCurrency? fee);

    protected void BindBuyButton(bool isShown, MultiCurrency? fee, Action buy)
    {
        buyButton.Owner.Active = isShown;
        if (!isShown) return;
        Locked<TActivator>.Set(isActive: true);
        buyButton.Setup(fee);
        buyButton.SetListener(buy);
    }

    protected void Pay(long itemId) => PayAsync(itemId).Forget("Upgrading an item");

    public void Setup(Item? item)
    {
        latestRequest++;
        var isSameItem = item is not null && item.Id == currentItem?.Id;
        (currentItem, stepPayment) = (item, null);
        var power = item?.Power.Full.Value ?? 0;
        if (!isSameItem) Clear(); // the same item keeps its figures until the new ones arrive, to avoid flicker
        else if (Power.Rise(powerBefore, power) is > 0 and var gain && Owner.IsShown)
            Events<RewardEvents>().CounterRose?.Invoke(fullPowerStatPanel.Owner.All<Image>().First(), gain);
        powerBefore = power;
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
        (currentItem, stepPayment) = (item, payment);
        if (payment is null) Clear();
        basePowerStatPanel.Setup(item.Power.Base.Value);
        if (payment is null) return;

        var (taken, most) = StepsOf(item);
        var hasNext = taken < most;
        Log.Info($"[{GetType().Name}.{nameof(Setup)}] currentLevel={taken}, maxLevel={most}, skipNext={!hasNext}");
        fullPowerStatPanel.Setup(item.Power.Full.Value, hasNext ? payment.NextLevelPower.Full.Value : null);
        levelStatPanel.Setup(taken, hasNext ? (byte)(taken + 1) : null);
        maxedNote.Active = !hasNext;
        SetBuyButton(hasNext, payment.Fee);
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
        maxedNote.Active = false;
        SetBuyButton(false, null);
    }
}
