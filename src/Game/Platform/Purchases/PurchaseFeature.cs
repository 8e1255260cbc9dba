/*
 * Registers the purchase manager as a service and adds two purchase windows.
 */
namespace Game;

sealed class PurchaseFeature : Feature
{
    public override IPart[] Services() => [new IAPManager()];

    public override SceneObject[] Windows() => [Box("IAPNotifications")[new IAPNotifications()], PretendStoreDialogView.Build()];
}
