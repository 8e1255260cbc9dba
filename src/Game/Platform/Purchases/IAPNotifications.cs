namespace Game;

/// <summary>Tells the player how a purchase ended, unless the player cancelled it.</summary>
public sealed class IAPNotifications : GameComponent
{
    protected override void Created()
    {
        var purchases = Events<IAPEvents>();
        purchases.PurchasingSucceeded += product => Show(Terms.IAP.Notifications_Succeeded.With(product.localizedDescription));
        purchases.PurchasingFailed += product => Show(Terms.IAP.Notifications_Failed.With(product.localizedDescription));
        purchases.PurchasingError += (product, reason) =>
        {
            if (reason != nameof(AppStoreFailure.UserCancelled))
                Show(Terms.IAP.Notifications_Error.With(product.localizedDescription, Translate(reason)));
        };
    }

    /// <summary>A reason without a text of its own is shown by its name.</summary>
    static Term Translate(string reason) => Language.Find($"IAP/{reason}") is null ? reason : new Term($"IAP/{reason}");

    static void Show(Term message) => Events<GlobalUIEvents>().ShowMessage(message);
}
