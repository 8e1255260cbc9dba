namespace Game;

/// <summary>
/// Writes what the server says about the own account into its record, before any screen hears the same push. Lists of
/// things belong to the features that show them.
/// </summary>
public sealed class AccountPushes : GameComponent
{
    protected override void Created()
    {
        var hub = Service<ILocalHub>();
        hub.EvtOnMoneyBalanceChanged += balance => Change(account => account.Balance = balance);
        hub.EvtOnExperienceAmountChanged += (now, next) => Change(account => (account.Experience, account.NextLevelExperience) = (now, next));
        hub.EvtOnPowerChanged += (user, intrinsic, full) =>
            Change(account => (account.IntrinsicPower, account.FullPower) = (intrinsic, full), user);
        hub.EvtOnGameActivityChanged += (_, _, value) => Change(account => account.ActivityValue = value);

        hub.EvtOnNicknameChanged += (user, name) => Change(account => account.Name = name, user);
        hub.EvtOnEmailChanged += (_, email) => Change(account => (account.Email, account.EmailConfirmed) = (email, false));
        hub.EvtOnEmailConfirmed += () => Change(account => account.EmailConfirmed = true);
        hub.EvtOnReferralParentChanged += (name, user) => Change(account => (account.ReferralParent, account.ReferralParentId) = (name, user));
        hub.EvtOnReferrerLimitChanged += limit => Change(account => account.ReferrerLimit.Premium = limit);

        hub.EvtOnStoreroomStorageChanged += cells => Change(account => account.MaxStoreroomStorage = cells);
        hub.EvtOnPotionStorageChanged += cells => Change(account => account.MaxPotionStorage = cells);
        hub.EvtOnLevelPotionStorageChanged += cells => Change(account => account.MaxLevelPotionStorage = cells);
        hub.EvtOnModifierStorageChanged += cells => Change(account => account.MaxModifierStorage = cells);
        hub.EvtOnLevelModifierStorageChanged += cells => Change(account => account.MaxLevelModifierStorage = cells);
    }

    /// <param name="userId">Whom the push is about; left out, it is always the own account.</param>
    static void Change(Action<AccountData> change, long? userId = null)
    {
        if (Service<HomeAccountDataProvider>().Data is not { } account || (userId ?? account.Id) != account.Id) return;
        change(account);
        Events<SystemEvents>().AccountDataChanged?.Invoke();
    }
}
