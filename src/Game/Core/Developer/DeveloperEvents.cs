namespace Game;

/// <summary>Small lights that tell developers what is going on.</summary>
public sealed class DebugEvents : IEventProvider
{
    public EVEvent? NetworkStarted;
    public EVEvent? NetworkFinished;
    public EVEvent? UIStarted;
    public EVEvent? UIFinished;
    public EVEvent? ProcessingStarted;
    public EVEvent? ProcessingFinished;
}

/// <summary>The log on the screen.</summary>
public sealed class DebugLogEvents : IEventProvider
{
    public EVEvent<string>? Write;
    public EVEvent? Toggle;
}

/// <summary>Shows windows with made-up news, as if the server had sent them.</summary>
public sealed class TestButtonEvents : IEventProvider
{
    public EVEvent? TestEvent;
    public EVEvent<uint>? TestNextLevelTransition;
    public EVEvent<BotReward>? TestEventBotRewardAvailable;
    public EVEvent<BotReward>? TestEventBotRewardClaimed;
    public EVEvent<VadazarePurchase>? TestEventVadazarePurchase;
    public EVEvent<byte, MonsterBattleRewardTotal>? TestEventPersonalMonsterVictoryRewarded;
    public EVEvent? TestUserAgent;
    public EVEvent<long, StoreItem[]>? TestShaftEventInvitation;
    public EVEvent<long, BotReward>? TestEventShaftEventCashbackAvailable;
    public EVEvent<long, BotReward>? TestEventShaftEventCashbackClaimed;
    public EVEvent<MultiCurrency>? TestEventRoundProfitNotice;
    public EVEvent<long, long, MultiCurrency, MultiCurrency>? TestEventShaftEventCollapseTimerSet;
}
