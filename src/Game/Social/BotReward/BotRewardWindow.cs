namespace Game;

/// <summary>Tells of the reward for linking a messenger, lets the player claim it, and then shows it part by part.</summary>
public sealed class BotRewardWindow : RewardWindow
{
    /// <summary>The part of the reward that is shown.</summary>
    public enum RewardPhase { Coins, Items, Materials }

    static readonly Dictionary<TelegramRewardStatus, Term> Messages = new()
    {
        [TelegramRewardStatus.None] = Terms.UI.BotRewardWindow_NoPrize,
        [TelegramRewardStatus.Unclaimed] = Terms.UI.BotRewardWindow_CannotClaim,
        [TelegramRewardStatus.AlreadyClaimed] = Terms.UI.BotRewardWindow_AlreadyClaimed,
        [TelegramRewardStatus.EmailNotConfirmed] = Terms.UI.BotRewardWindow_EmailNotConfirmed
    };

    BotReward? botReward;
    RewardPhase phase;
    bool awaitsEmailConfirmation;

    static BotRewardWindowEvents Reward => Events<BotRewardWindowEvents>();

    protected override void Created()
    {
        base.Created();
        LocalHub.EvtOnBotRewardAvailable += OnBotRewardAvailable;
        LocalHub.EvtOnBotRewardClaimed += OnBotRewardClaimed;
        LocalHub.EvtOnEmailConfirmed += OnEmailConfirmed;
        Events<TestButtonEvents>().TestEventBotRewardAvailable += OnBotRewardAvailable;
        Events<TestButtonEvents>().TestEventBotRewardClaimed += OnBotRewardClaimed;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        Reward.OpenWindow += OnOpenWindow;
        Reward.CloseWindow += OnCloseWindow;
        Reward.Claim += () => OnClaim().Forget("Claiming the messenger's reward");
        Reward.Ok += () =>
        {
            if (HasBeenSeen) OnOk();
        };
    }

    void OnBotRewardAvailable(BotReward reward) => Announce();

    void OnAccountDataUnavailable()
    {
        rewardAvailable = awaitsEmailConfirmation = false;
        Reward.CloseWindow?.Invoke();
    }

    /// <summary>The player had to confirm the e-mail address first, so the reward is offered again.</summary>
    void OnEmailConfirmed()
    {
        rewardAvailable |= awaitsEmailConfirmation;
        awaitsEmailConfirmation = false;
    }

    protected override void Offer()
    {
        Reward.OpenWindow?.Invoke();
        base.Offer();
    }

    /// <summary>A claimed reward arrives by push. After a failed call it is offered again: now, and when the player comes back to the room.</summary>
    async Task OnClaim()
    {
        Reward.CloseWindow?.Invoke();
        var status = await BusyServerCall.TryGetAsync(LocalHub.ClaimBotReward());
        if (Account is null) return;
        isPostponed = status is null;
        if (isPostponed) Offer();
        awaitsEmailConfirmation = status == TelegramRewardStatus.EmailNotConfirmed;
        if (status is { } answer && Messages.TryGetValue(answer, out var message)) Events<GlobalUIEvents>().ShowMessage(message);
    }

    void OnBotRewardClaimed(BotReward reward)
    {
        rewardAvailable = false;
        Reward.OpenWindow?.Invoke();
        botReward = reward;
        Display(RewardPhase.Coins);
    }

    /// <summary>Skips what the reward does not have.</summary>
    void OnOk()
    {
        if (phase < RewardPhase.Items && botReward?.Items is [_, ..]) Display(RewardPhase.Items);
        else if (phase < RewardPhase.Materials && botReward?.Materials is [_, ..]) Display(RewardPhase.Materials);
        else
        {
            botReward = null;
            Reward.CloseWindow?.Invoke();
        }
    }

    void Display(RewardPhase shown)
    {
        phase = shown;
        if (shown == RewardPhase.Coins) ShowSum(botReward!.Coins);
        else if (shown == RewardPhase.Items) ShowItem(botReward!.Items[0]);
        else ShowMaterials(botReward!.Materials);
    }
}
