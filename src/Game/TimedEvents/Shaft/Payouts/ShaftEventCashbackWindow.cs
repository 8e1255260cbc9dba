namespace Game;

/// <summary>Tells of the refund for a closed shaft when the player comes home, lets the player claim it, and then shows it part by part.</summary>
public sealed class ShaftEventCashbackWindow : RewardWindow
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
    long currentEventId;

    /// <summary>The player who was logged in last.</summary>
    long accountId;

    static ShaftEventCashbackWindowEvents Refund => Events<ShaftEventCashbackWindowEvents>();

    protected override void Created()
    {
        base.Created();
        LocalHub.EvtOnSpecialEventCashbackAvailable += OnSpecialEventCashbackAvailable;
        LocalHub.EvtOnSpecialEventCashbackClaimed += OnSpecialEventCashbackClaimed;
        Events<TestButtonEvents>().TestEventShaftEventCashbackAvailable += OnSpecialEventCashbackAvailable;
        Events<TestButtonEvents>().TestEventShaftEventCashbackClaimed += OnSpecialEventCashbackClaimed;
        Refund.OpenWindow += OnOpenWindow;
        Refund.CloseWindow += () =>
        {
            botReward = null;
            OnCloseWindow();
        };
        Refund.Claim += () => OnClaim().Forget("Claiming the shaft's refund");
        Refund.Ok += () =>
        {
            if (HasBeenSeen) OnOk();
        };
        Events<SystemEvents>().AccountDataAvailable += OnAccountDataAvailable;
        Events<SystemEvents>().AccountDataUnavailable += () => Refund.CloseWindow?.Invoke();
    }

    void OnSpecialEventCashbackAvailable(long eventId, BotReward cashback)
    {
        currentEventId = eventId;
        Announce();
    }

    /// <summary>An offer that has not been shown yet waits for the next login of the same player.</summary>
    void OnAccountDataAvailable(AccountData account)
    {
        if (account.Id != accountId) rewardAvailable = false;
        accountId = account.Id;
    }

    protected override void Offer()
    {
        Refund.OpenWindow?.Invoke();
        base.Offer();
    }

    /// <summary>The claimed refund arrives by push. After a failed call it is offered again when the player comes back to the room.</summary>
    async Task OnClaim()
    {
        Refund.CloseWindow?.Invoke();
        Debug.Log(this, $"Claiming cashback for event {currentEventId}");
        var status = await BusyServerCall.TryGetAsync(LocalHub.ClaimSpecialEventCashback(currentEventId));
        isPostponed = status is null;
        if (status is { } answer && Messages.TryGetValue(answer, out var message)) Events<GlobalUIEvents>().ShowMessage(message);
    }

    void OnSpecialEventCashbackClaimed(long eventId, BotReward cashback)
    {
        Refund.OpenWindow?.Invoke();
        (botReward, phase) = (cashback, RewardPhase.Coins);
        OnOk();
    }

    void OnOk()
    {
        if (!DisplayReward()) Refund.CloseWindow?.Invoke();
    }

    /// <summary>Shows the next part that the refund has; false after the last one.</summary>
    bool DisplayReward()
    {
        while (botReward is { } reward && phase <= RewardPhase.Materials)
            switch (phase++)
            {
                case RewardPhase.Coins when !reward.Coins.IsEmpty():
                    ShowSum(reward.Coins);
                    return true;
                case RewardPhase.Crystals when !reward.BotCrystals.IsEmpty():
                    ShowSum(reward.BotCrystals);
                    return true;
                case RewardPhase.Items when reward.Items is [var item, ..]:
                    ShowItem(item);
                    return true;
                case RewardPhase.Materials when reward.Materials is [_, ..]:
                    ShowMaterials(reward.Materials);
                    return true;
            }
        return false;
    }
}
