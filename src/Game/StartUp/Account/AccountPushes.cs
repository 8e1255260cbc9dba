namespace Game;

/// <summary>
/// Applies the server's pushes to the account data. As a service it hears them before any screen or window does. The lists of items, potions
/// and modifiers are updated by the features that show them.
/// </summary>
public sealed class AccountPushes : GameComponent
{
    protected override void Created()
    {
        var own = Service<HomeAccountDataProvider>();
        LocalHub.EvtOnMoneyBalanceChanged += OnMoneyBalanceChanged;
        LocalHub.EvtOnExperienceAmountChanged += OnExperienceAmountChanged;
        LocalHub.EvtOnPowerChanged += (user, intrinsic, full) =>
            own.Change(account => (account.IntrinsicPower, account.FullPower) = (intrinsic, full), user);
        LocalHub.EvtOnGameActivityChanged += (_, _, value) => own.Change(account => account.ActivityValue = value);

        LocalHub.EvtOnNicknameChanged += (user, name) => own.Change(account => account.Name = name, user);
        LocalHub.EvtOnEmailChanged += (_, email) => own.Change(account => (account.Email, account.EmailConfirmed) = (email, false));
        LocalHub.EvtOnEmailConfirmed += () => own.Change(account => account.EmailConfirmed = true);
        LocalHub.EvtOnReferralParentChanged += (name, user) =>
            own.Change(account => (account.ReferralParent, account.ReferralParentId) = (name, user));
        LocalHub.EvtOnReferrerLimitChanged += limit => own.Change(account => account.ReferrerLimit.Premium = limit);

        LocalHub.EvtOnStoreroomStorageChanged += cells => own.Change(account => account.MaxStoreroomStorage = cells);
        LocalHub.EvtOnPotionStorageChanged += cells => own.Change(account => account.MaxPotionStorage = cells);
        LocalHub.EvtOnLevelPotionStorageChanged += cells => own.Change(account => account.MaxLevelPotionStorage = cells);
        LocalHub.EvtOnModifierStorageChanged += cells => own.Change(account => account.MaxModifierStorage = cells);
        LocalHub.EvtOnLevelModifierStorageChanged += cells => own.Change(account => account.MaxLevelModifierStorage = cells);
    }

    static void OnMoneyBalanceChanged(MultiCurrency newValue) => Service<HomeAccountDataProvider>().Change(account => account.Balance = newValue);

    static void OnExperienceAmountChanged(ulong newValue, ulong nextLevelExperience) =>
        Service<HomeAccountDataProvider>().Change(account => (account.Experience, account.NextLevelExperience) = (newValue, nextLevelExperience));
}
