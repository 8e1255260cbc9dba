namespace Game;

/// <summary>Base of the windows that offer something for money or for a rewarded video.</summary>
/// <param name="closing">Selects the event that closes the window.</param>
public abstract class PayOrWatchWindow<TEvents>(Func<TEvents, EVEvent?> closing) : GameComponent where TEvents : class, IEventProvider, new()
{
    Action? purchaseAction;
    Action? adWatchAction;

    protected WindowElement window => field ??= Owner.Get<WindowElement>();

    protected void Open(Action onPurchase, Action onAdWatch)
    {
        (purchaseAction, adWatchAction) = (onPurchase, onAdWatch);
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
    }

    protected virtual void Close()
    {
        (purchaseAction, adWatchAction) = (null, null);
        window.Hide();
    }

    /// <summary>Closes the window before purchasing, because the purchase may open another window.</summary>
    protected void Pay() => CloseAndDo(purchaseAction);

    protected void WatchAndClose() => CloseAndDo(adWatchAction);

    protected void Watch() => adWatchAction?.Invoke();

    protected void AskToClose() => closing(Events<TEvents>())?.Invoke();

    void CloseAndDo(Action? action)
    {
        AskToClose();
        action?.Invoke();
    }
}
