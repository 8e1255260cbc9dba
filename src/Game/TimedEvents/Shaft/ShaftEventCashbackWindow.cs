namespace Game;

/// <summary>Tells of the refund for a closed shaft when the player comes home, lets the player claim it, and then shows it part by part.</summary>
public sealed class ShaftEventCashbackWindow : GameComponent
{
    public enum RewardPhase { Coins, Crystals, Items, Materials }

    static readonly Dictionary<TelegramRewardStatus, Term> Messages = new()
    {
        [TelegramRewardStatus.None] = Terms.UI.ShaftEventCashbackWindow_NoPrize,
        [TelegramRewardStatus.Unclaimed] = Terms.UI.ShaftEventCashbackWindow_CannotClaim,
        [TelegramRewardStatus.AlreadyClaimed] = Terms.UI.ShaftEventCashbackWindow_AlreadyClaimed,
        [TelegramRewardStatus.EmailNotConfirmed] = Terms.UI.ShaftEventCashbackWindow_EmailNotConfirmed
    };

    /// <summary>The claimed refund, while its parts are shown.</summary>
    BotReward? botReward;

    /// <summary>The next part to look at.</summary>
    RewardPhase phase;
    bool rewardAvailable;
    bool roomActivated;
    bool loggedIn;
    bool tutorialFinished;
    long currentEventId;

    /// <summary>The player who was logged in last.</summary>
    long accountId;
    Routine? opening;

    /// <summary>The pages that offer the refund.</summary>
    public required SceneObject[] notifyPanels { get; init; }
    public required SceneObject coinsPanel { get; init; }
    public required UIMultiCurrencyControl coinsMultiCurrencyControl { get; init; }
    public required SceneObject itemsPanel { get; init; }
    public required EntityPresentationItemUI entityPresentationItemUI { get; init; }
    public required SceneObject materialsPanel { get; init; }
    public required CollectGamePanelScrollView materialsScrollView { get; init; }

    /// <summary>Seconds from the arrival in the room to the opening of the window.</summary>
    public float waitAfterAuthorize { get; init; } = 2;

    WindowElement window => field ??= Owner.Get<WindowElement>();

    SceneObject[] claimPanels => field ??= [coinsPanel, itemsPanel, materialsPanel];

    static ShaftEventCashbackWindowEvents Refund => Events<ShaftEventCashbackWindowEvents>();

    protected override void Created()
    {
        var hub = Service<ILocalHub>();
        hub.EvtOnSpecialEventCashbackAvailable += OnSpecialEventCashbackAvailable;
        hub.EvtOnSpecialEventCashbackClaimed += OnSpecialEventCashbackClaimed;
        Events<TestButtonEvents>().TestEventShaftEventCashbackAvailable += OnSpecialEventCashbackAvailable;
        Events<TestButtonEvents>().TestEventShaftEventCashbackClaimed += OnSpecialEventCashbackClaimed;
        Refund.OpenWindow += OnOpenWindow;
        Refund.CloseWindow += OnCloseWindow;
        Refund.Claim += () => OnClaim().Forget("Claiming the shaft's refund");
        Refund.Ok += OnOk;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<SystemEvents>().AccountDataAvailable += OnAccountDataAvailable;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        Events<TutorialEvents>().TutorialFinished += OnTutorialFinished;
    }

    // The offer.

    void OnSpecialEventCashbackAvailable(long eventId, BotReward cashback)
    {
        (currentEventId, rewardAvailable) = (eventId, true);
        CheckWindowOpen();
    }

    void OnGameContextActivated(string name, long arg)
    {
        roomActivated = name == nameof(HomeRoomGameContext);
        CheckWindowOpen();
    }

    void OnAccountDataAvailable(AccountData account)
    {
        rewardAvailable &= account.Id == accountId; // another player's offer
        (loggedIn, tutorialFinished, accountId) = (true, account.TutorialFinished, account.Id);
        CheckWindowOpen();
    }

    void OnTutorialFinished()
    {
        tutorialFinished = true;
        CheckWindowOpen();
    }

    /// <summary>An offer that has not been shown yet waits for the next login.</summary>
    void OnAccountDataUnavailable()
    {
        loggedIn = tutorialFinished = false;
        if (opening is { IsRunning: true })
        {
            opening.Stop();
            rewardAvailable = true;
        }
        Refund.CloseWindow?.Invoke();
    }

    void CheckWindowOpen()
    {
        if (!loggedIn || !rewardAvailable || !roomActivated || !tutorialFinished) return;
        rewardAvailable = false;
        opening?.Stop();
        opening = StartRoutine(DelayOpen());
    }

    IEnumerator<Wait> DelayOpen()
    {
        yield return Wait.Seconds(waitAfterAuthorize);
        Refund.OpenWindow?.Invoke();
        ActivatePanels(notifyPanels, true);
        ActivatePanels(claimPanels, false);
    }

    // The claim.

    /// <summary>The claimed refund arrives by push. After a failed call, whose reason the player has been told, the offer waits in the room.</summary>
    async Task OnClaim()
    {
        Refund.CloseWindow?.Invoke();
        Debug.Log(this, $"Claiming cashback for event {currentEventId}");
        var status = await BusyServerCall.TryGetAsync(Service<ILocalHub>().ClaimSpecialEventCashback(currentEventId));
        rewardAvailable |= status is null;
        if (status is { } answer && Messages.TryGetValue(answer, out var message)) Events<GlobalUIEvents>().ShowMessage(message);
    }

    void OnSpecialEventCashbackClaimed(long eventId, BotReward cashback)
    {
        Refund.OpenWindow?.Invoke();
        ActivatePanels(notifyPanels, false);
        (botReward, phase) = (cashback, RewardPhase.Coins);
        DisplayReward();
    }

    void OnOk()
    {
        if (DisplayReward()) return;
        botReward = null;
        Refund.CloseWindow?.Invoke();
    }

    /// <summary>Shows the next part that the refund has; false after the last one.</summary>
    bool DisplayReward()
    {
        ActivatePanels(claimPanels, false);
        entityPresentationItemUI.Remove();
        while (botReward is not null && phase <= RewardPhase.Materials)
            if (Page(botReward, phase++) is { } page)
            {
                ActivatePanels([page], true);
                return true;
            }
        return false;
    }

    /// <summary>Fills the page for a part of the refund; null if the refund has no such part.</summary>
    SceneObject? Page(BotReward reward, RewardPhase part)
    {
        switch (part)
        {
            case RewardPhase.Coins or RewardPhase.Crystals:
                var sum = part == RewardPhase.Coins ? reward.Coins : reward.BotCrystals;
                if (sum is null || sum.IsEmpty()) return null;
                coinsMultiCurrencyControl.Setup(sum, new() { alignment = UIGenericDataAlignment.Center });
                return coinsPanel;
            case RewardPhase.Items when reward.Items is [var item, ..]:
                entityPresentationItemUI.Create(item);
                return itemsPanel;
            case RewardPhase.Materials when reward.Materials is [_, ..]:
                materialsScrollView.Setup(reward.Materials);
                return materialsPanel;
            default:
                return null;
        }
    }

    static void ActivatePanels(SceneObject[] panels, bool on)
    {
        foreach (var panel in panels) panel.Hidden = !on;
    }

    void OnOpenWindow()
    {
        if (window.IsVisible) return;
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
        Events<RayAnimatorEvents>().Start?.Invoke();
    }

    void OnCloseWindow()
    {
        if (!window.IsVisible) return;
        Events<RayAnimatorEvents>().Stop?.Invoke();
        window.Hide();
    }
}
