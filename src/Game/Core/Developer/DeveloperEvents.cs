namespace Game;

/// <summary>Turns the <see cref="DebugIndicator"/> lights on and off.</summary>
public sealed class DebugEvents : IEventProvider
{
    public EVEvent? NetworkStarted;
    public EVEvent? NetworkFinished;
    public EVEvent? UIStarted;
    public EVEvent? UIFinished;
    public EVEvent? ProcessingStarted;
    public EVEvent? ProcessingFinished;
}

/// <summary>Events of the on-screen log.</summary>
public sealed class DebugLogEvents : IEventProvider
{
    public EVEvent<string>? Write;
    public EVEvent? Toggle;
}

/// <summary>Opens windows with fake data, as if the server had pushed it.</summary>
public sealed class TestButtonEvents : IEventProvider
{
    public EVEvent<uint>? TestNextLevelTransition;
    public EVEvent<BotReward>? TestEventBotRewardAvailable;
    public EVEvent<BotReward>? TestEventBotRewardClaimed;
    public EVEvent<VadazarePurchase>? TestEventVadazarePurchase;
    public EVEvent<byte, MonsterBattleRewardTotal>? TestEventPersonalMonsterVictoryRewarded;
    public EVEvent<long, StoreItem[]>? TestShaftEventInvitation;
    public EVEvent<long, BotReward>? TestEventShaftEventCashbackAvailable;
    public EVEvent<long, BotReward>? TestEventShaftEventCashbackClaimed;
    public EVEvent<MultiCurrency>? TestEventRoundProfitNotice;
    public EVEvent<long, long, MultiCurrency, MultiCurrency>? TestEventShaftEventCollapseTimerSet;

    // Unused.
    public EVEvent? TestEvent;
    public EVEvent? TestUserAgent;
}
