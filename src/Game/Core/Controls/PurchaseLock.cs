namespace Game;

/// <summary>Locks the buttons that have this activator while the store is busy with a purchase, whatever is being bought.</summary>
public sealed class PurchaseLock<TActivator> : GameComponent where TActivator : ButtonActivationController
{
    protected override void Created()
    {
        var purchases = Events<IAPEvents>();
        purchases.PurchasingInitialized += _ => Locked<TActivator>.Set(false);
        purchases.PurchasingSucceeded += _ => Locked<TActivator>.Set(true);
        purchases.PurchasingFailed += _ => Locked<TActivator>.Set(true);
        purchases.PurchasingError += (_, _) => Locked<TActivator>.Set(true);
        purchases.PurchasingUnsettled += _ => Locked<TActivator>.Set(true);
    }
}
