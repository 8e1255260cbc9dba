namespace Game;

/// <summary>An offer that can be paid for or watched for. The first one counts until it is closed.</summary>
/// <param name="closing">The event by which it is closed.</param>
public abstract class PayOrWatchWindow(Func<GatherWeedEvents, EVEvent?> closing) : GameComponent
{
    Action? purchaseAction;
    Action? adWatchAction;

    /// <summary>What it costs, on the button that pays.</summary>
    public required Text Price { get; init; }

    protected WindowElement Window => field ??= Owner.Get<WindowElement>();

    protected void Open(MultiCurrency price, Action onPurchase, Action onAdWatch)
    {
        (purchaseAction, adWatchAction) = (onPurchase, onAdWatch);
        Price.Content = price.Shown;
        Owner.SiblingIndex = int.MaxValue;
        Window.Show();
    }

    protected virtual void Close()
    {
        (purchaseAction, adWatchAction) = (null, null);
        Window.Hide();
    }

    /// <summary>The window goes first: what is paid for may open another one.</summary>
    protected void Pay() => CloseAndDo(purchaseAction);

    protected void WatchAndClose() => CloseAndDo(adWatchAction);

    protected void Watch() => adWatchAction?.Invoke();

    protected void AskToClose() => closing(Events<GatherWeedEvents>())?.Invoke();

    void CloseAndDo(Action? action)
    {
        AskToClose();
        action?.Invoke();
    }
}
