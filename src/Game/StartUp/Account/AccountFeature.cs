/*
 * Registers the account data holder with its push handler, and the info window beside the
 * account's notifiers.
 */
namespace Game;

sealed class AccountFeature : Feature
{
    public override IPart[] Services() => [new HomeAccountDataProvider(), new AccountPushes()];

    public override SceneObject[] Windows() =>
        [AccountInfoWindowView.Build(), Box("AccountNews")[new NotifierConditionsChecker(), new VerifyEmailNotifier()]];
}
