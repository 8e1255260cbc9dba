/*
 * Turns each push about the player's account into one call of HomeAccountDataProvider.Change,
 * which edits the account in place and then raises AccountDataChanged for the displays. Change
 * does nothing while nobody is logged in, so the handlers need no check of their own. Level
 * changes are handled in HomeAccountDataProvider, which also raises LevelChanged.
 */
namespace Game;

/// <summary>
/// Applies the server's pushes to the account data. As a service it hears them before any screen or window does. The lists of items, potions
/// and modifiers are updated by the features that show them.
/// </summary>
public sealed class AccountPushes : GameComponent
{
    protected override void Created()
    {
        var hub = Service<ILocalHub>();
        var own = Service<HomeAccountDataProvider>();
        hub.EvtOnMoneyBalanceChanged += OnMoneyBalanceChanged;
        hub.EvtOnExperienceAmountChanged += OnExperienceAmountChanged;
        // This push can name another player. Passing the user on makes Change ignore it then.
        hub.EvtOnPowerChanged += (user, intrinsic, full) =>
            own.Change(account => (account.IntrinsicPower, account.FullPower) = (intrinsic, full), user);
        hub.EvtOnGameActivityChanged += (_, _, value) => own.Change(account => account.ActivityValue = value);

        hub.EvtOnNicknameChanged += (user, name) => own.Change(account => account.Name = name, user);
        // A new address counts as unconfirmed until the push below arrives.
        hub.EvtOnEmailChanged += (_, email) => own.Change(account => (account.Email, account.EmailConfirmed) = (email, false));
        hub.EvtOnEmailConfirmed += () => own.Change(account => account.EmailConfirmed = true);
        // The user here is the referral parent and not the account's owner. It must not be passed
        // to Change as the user id, which would then drop the update.
        hub.EvtOnReferralParentChanged += (name, user) =>
            own.Change(account => (account.ReferralParent, account.ReferralParentId) = (name, user));
        hub.EvtOnReferrerLimitChanged += limit => own.Change(account => account.ReferrerLimit.Premium = limit);

        hub.EvtOnStoreroomStorageChanged += cells => own.Change(account => account.MaxStoreroomStorage = cells);
        hub.EvtOnPotionStorageChanged += cells => own.Change(account => account.MaxPotionStorage = cells);
        hub.EvtOnLevelPotionStorageChanged += cells => own.Change(account => account.MaxLevelPotionStorage = cells);
        hub.EvtOnModifierStorageChanged += cells => own.Change(account => account.MaxModifierStorage = cells);
        hub.EvtOnLevelModifierStorageChanged += cells => own.Change(account => account.MaxLevelModifierStorage = cells);
    }

    static void OnMoneyBalanceChanged(MultiCurrency newValue) => Service<HomeAccountDataProvider>().Change(account => account.Balance = newValue);

    /// <summary>
    /// Sets both values in one change, so that no listener sees the new experience beside the old
    /// threshold.
    /// </summary>
    static void OnExperienceAmountChanged(ulong newValue, ulong nextLevelExperience) =>
        Service<HomeAccountDataProvider>().Change(account => (account.Experience, account.NextLevelExperience) = (newValue, nextLevelExperience));
}
