namespace Game;

/// <summary>
/// What the next step makes of a thing, such as a level, and the button that pays for it. Only the answer to the latest
/// question counts, so that the fee on the button is the one that is paid.
/// </summary>
/// <typeparam name="TActivator">Stands on the button.</typeparam>
public abstract class ItemStepPanel<TActivator> : GameComponent, IItemPanel where TActivator : ButtonActivationController
{
    long currentItemId;
    int questions;

    // ItemStepPanelView puts them in their places.
    internal readonly LevelStatPanel levelStatPanel = new();
    internal readonly PowerStatPanel basePowerStatPanel = new();
    internal readonly PowerStatPanel fullPowerStatPanel = new();
    internal readonly PriceAndBuyButton buyButton = new();

    /// <summary>Stands where the button was when there is no next step.</summary>
    internal SceneObject maxedNote = null!;

    /// <summary>How many steps the thing has taken, and how many it can take now.</summary>
    protected abstract (byte Taken, byte Most) StepsOf(Item item);

    protected abstract Task<ItemPowerPayment> GetFeeAsync(long itemId);

    /// <summary>The thing itself changes by a push.</summary>
    protected abstract Task<bool> TakeStepAsync(long itemId);

    /// <summary>For steps that are not taken at the first press.</summary>
    protected virtual void Confirm(MultiCurrency fee, Action takeStep) => takeStep();

    public void Setup(Item? item)
    {
        questions++;
        buyButton.SetListener(null);
        if (item?.Id != currentItemId) Clear();
        currentItemId = item?.Id ?? 0;
        if (item is not null) FillAsync(item, questions).Forget("Asking what the next step of a thing costs");
    }

    async Task FillAsync(Item item, int question)
    {
        var payment = await BusyServerCall.GetAsync(GetFeeAsync(item.Id));
        if (question == questions) Show(item, payment);
    }

    /// <param name="payment">Null when the server has not told it: then only the thing's own power is known.</param>
    internal void Show(Item item, ItemPowerPayment? payment)
    {
        questions++;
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
        buyButton.SetListener(() => Confirm(payment.Fee, () => PayAsync(item.Id).Forget("Making a thing better")));
    }

    /// <summary>After a step the button waits for the next fee, however late the push comes: the one on it has been paid.</summary>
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

/// <summary>The next level of a thing. What costs gems is asked first.</summary>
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
