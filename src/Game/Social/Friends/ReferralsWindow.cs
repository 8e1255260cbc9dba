/*
 * Shows the player's referral data in two steps: Refresh draws what the account already holds,
 * then lookAgain has AskAsync fetch the rest, which Show stores in told and displays. Opening the
 * window, the refresh button and server events about the limit or the inviter all lead to Refresh,
 * which does nothing while the window is hidden or nobody is logged in. The list of referrals is
 * filled separately, by raising ReferralLevelSelect. Visiting a room closes the window and sets
 * restoreWindow, so that OnGameContextActivated can bring it back at home.
 */
namespace Game;

/// <summary>The own invitation code, who has invited the player, and the gems that referrals have brought. Reopens after a visit.</summary>
public sealed class ReferralsWindow() : EventWindow<ReferralsWindowEvents>(
    (referrals, open) => referrals.OpenReferralsWindow += open, (referrals, close) => referrals.CloseReferralsWindow += close)
{
    /// <summary>
    /// Referrer is null if the account has no inviter, because AskAsync then skips the lookup.
    /// </summary>
    sealed record Told(AccountData? Referrer, MultiCurrency? Received, ReferrerLimitDecrease? Decrease);

    /// <summary>What the server has told last.</summary>
    Told? told;
    Action? lookAgain;

    /// <summary>True while the player visits a room from this window.</summary>
    bool restoreWindow;

    public required SceneObject ExploreReferrerPanel { get; init; }
    public required SceneObject JoinReferrerPanel { get; init; }
    public required SceneObject DecreasePanel { get; init; }
    public required Text MyReferralCode { get; init; }

    /// <summary>The name of the one who has invited the player; the code only if that account is gone.</summary>
    public required Text ReferrerCode { get; init; }
    public required InputField JoinReferrerCode { get; init; }
    public required UIMultiCurrencyControl LimitDisplay { get; init; }
    public required UIMultiCurrencyControl RecievedDisplay { get; init; }

    /// <summary>The limit after its next decrease.</summary>
    public required UIMultiCurrencyControl DecreaseDisplay { get; init; }
    public required Countdown DecreaseAfter { get; init; }

    /// <summary>The referral level that is listed when the window opens.</summary>
    public int defaultReferralLevel { get; init; } = 1;

    static ReferralsWindowEvents Referrals => Events<ReferralsWindowEvents>();

    protected override void Created()
    {
        base.Created();
        Referrals.GrowLimit += OnGrowLimit;
        Referrals.JoinReferrer += OnJoinReferrer;
        Referrals.RefreshReferralsList += Refresh;
        Referrals.ShareInviteButtonPressed += OnShareInvite;
        Referrals.ExploreReferralRoom += userId => AskToVisit(() => userId);
        // Gives 0 if the account is gone by the time the player confirms.
        Referrals.ExploreReferrerRoom += () => AskToVisit(() => Account?.ReferralParentId ?? 0);
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<SystemEvents>().AccountDataUnavailable += () => Referrals.CloseReferralsWindow?.Invoke();
        Events<AuthorizationEvents>().ExternalReferralCodeAvailable += SuggestReferrer;

        lookAgain = LiveUpdates.Follow("Looking at the referrals window again", () => element.IsVisible && Account is not null, () => told, AskAsync,
            now => Show(Account!, now.Referrer, now.Received, now.Decrease));
        LocalHub.EvtOnReferrerLimitChanged += _ => Refresh();
        LocalHub.EvtOnReferralParentChanged += (_, _) => Refresh();
        LocalHub.EvtOnReferrerLimitTimerSet += _ => BusyServerCall.GetAsync(LocalHub.GetReferrerLimit()).Forget("Asking for the referrer limit");
    }

    protected override void Open()
    {
        if (!Service<ConfigurationManager>().Get<ReleaseFeatures>().ReferralsFeature)
        {
            Events<GlobalUIEvents>().ShowMessage(Terms.ReleaseFeatures.ReferralsFeature_Unavailable);
            return;
        }
        // A second request to open must not announce the window again or reset the selected level.
        if (element.IsVisible) return;
        base.Open();
        Referrals.ReferralsWindowOpened?.Invoke();
        // Comes after base.Open because Refresh ignores a hidden window.
        Refresh();
        Referrals.ReferralLevelSelect?.Invoke(defaultReferralLevel);
    }

    /// <summary>Shows the inviter, the limit, the bonus so far and the coming decrease; null for what the server did not tell.</summary>
    public void Show(AccountData account, AccountData? referrer, MultiCurrency? received, ReferrerLimitDecrease? decrease)
    {
        // Must be stored before the account is shown, since that step takes the inviter's name
        // from here.
        told = new(referrer, received, decrease);
        Show(account);
        RecievedDisplay.Setup(received);
        // The decrease panel then keeps its previous state, while the limit and the bonus are
        // already up to date.
        if (decrease is null)
        {
            Debug.LogError(this, "Could not set up DecreasePanel: the server did not tell the decrease", "SetDecreasePanel");
            return;
        }
        DecreasePanel.Active = decrease.LimitDecrease != 0;
        // The limit never shows below zero: 50 with a decrease of 20 gives 30, but 10 with a
        // decrease of 20 gives 0.
        DecreaseDisplay.Setup(new() { Premium = Math.Max(0, account.ReferrerLimit.Premium - decrease.LimitDecrease) });
        // The server counts in ticks of 100 nanoseconds: 600,000,000 ticks become 60 seconds.
        DecreaseAfter.Set(TimeSpan.FromTicks(decrease.DecreaseAfter).TotalSeconds);
    }

    void Show(AccountData account)
    {
        MyReferralCode.Content = Term.Plain(account.ReferralId);
        // What was told last may belong to another account or an earlier inviter. Unless the ids
        // match, dots are shown until the server has answered.
        ReferrerCode.Content = told?.Referrer is { } referrer && referrer.Id == account.ReferralParentId ? Term.Plain(referrer.Name) : "…";
        (ExploreReferrerPanel.Active, JoinReferrerPanel.Active) = (account.ReferralParent != "", account.ReferralParent == "");
        LimitDisplay.Setup(account.ReferrerLimit);
    }

    /// <summary>A code that the player has typed stays.</summary>
    void SuggestReferrer(string code)
    {
        if (Account is not null && JoinReferrerCode.Content == "") JoinReferrerCode.Set(code);
    }

    void Refresh()
    {
        if (!element.IsVisible || Account is not { } account) return;
        SuggestReferrer(Service<DeepLinkingProvider>().ReferralCode);
        Show(account);
        lookAgain?.Invoke();
    }

    async Task<Told?> AskAsync()
    {
        // Remembered so that the end of the method can tell whether the account has changed during
        // the calls.
        var account = Account!;
        var referrer = account.ReferralParentId > 0 ? await FindReferrerAsync(account) : null;
        // Both calls start before either is awaited, so they run side by side. If one fails, the
        // await throws and no partial answer is shown.
        var (received, decrease) = (LocalHub.GetReferralBonusTotal(), LocalHub.GetRealLimitDecrease());
        await Task.WhenAll(received, decrease);
        // Null if the account has changed, so that one player's figures do not appear for another.
        return Account == account ? new(referrer, await received, await decrease) : null;
    }

    /// <summary>
    /// If the server finds no account, one is made up from the inviter's id and code. It needs the
    /// id, because Show compares it with ReferralParentId before it displays the name.
    /// </summary>
    static async Task<AccountData> FindReferrerAsync(AccountData account) =>
        await LocalHub.GetAccountsData([account.ReferralParentId]) is [var found, ..]
            ? found : new() { Id = account.ReferralParentId, Name = account.ReferralParent };

    void OnJoinReferrer()
    {
        // The code is read when the player confirms, not when the question appears.
        if (JoinReferrerCode.Content == "") JoinReferrerCode.Focus();
        else Events<GlobalUIEvents>().Ask(Terms.UI.ReferralsWindow_JoinReferrerMessage, () => JoinAsync(JoinReferrerCode.Content).Forget("Joining"));
    }

    /// <summary>Opens the window again, to show who has invited the player, or the code that was wrong.</summary>
    static async Task JoinAsync(string code)
    {
        Referrals.CloseReferralsWindow?.Invoke();
        await BusyServerCall.GetAsync(LocalHub.SetReferralParent(code));
        // The result of the call is not checked, so a refused code leads back here too. After a
        // logout the window stays closed.
        if (Account is not null) Referrals.OpenReferralsWindow?.Invoke();
    }

    static void OnGrowLimit()
    {
        Referrals.CloseReferralsWindow?.Invoke();
        Events<PremiumShopWindowEvents>().OpenPremiumShopWindow?.Invoke();
    }

    static void OnShareInvite()
    {
        if (Account is not { } account) return;
        // Guests are offered registration first; no link is shared for them.
        if (account.Guest) Events<GlobalUIEvents>().Ask(Terms.UI.ReferralsWindow_RegisterGuestInvitation, Register);
        else Events<SocialPosterEvents>().ShareInviteNative?.Invoke();
    }

    static void Register()
    {
        Referrals.CloseReferralsWindow?.Invoke();
        Events<SettingsWindowEvents>().OpenSettingsWindow?.Invoke();
        Events<SettingsWindowEvents>().ChangeGuestCredentials?.Invoke();
    }

    /// <param name="userId">Read when the player confirms.</param>
    void AskToVisit(Func<long> userId) => Events<GlobalUIEvents>().Ask(Terms.UI.ExploreAccount_ViewRoomMessage, () =>
    {
        // Set before the context changes, because OnGameContextActivated reads it.
        restoreWindow = true;
        Referrals.CloseReferralsWindow?.Invoke();
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(ExploreAccountGameContext), userId());
    });

    void OnGameContextActivated(string name, long arg)
    {
        if (name == nameof(HomeRoomGameContext) && restoreWindow)
        {
            // Shown directly instead of through Open, so the opening is announced here and the
            // default level is not selected again.
            element.Show(instant: true);
            Referrals.ReferralsWindowOpened?.Invoke();
            Refresh();
        }
        // Only the visit itself keeps the flag. Going from the visited room straight home reopens
        // the window once; going home by way of another context does not.
        if (name != nameof(ExploreAccountGameContext)) restoreWindow = false;
    }
}
