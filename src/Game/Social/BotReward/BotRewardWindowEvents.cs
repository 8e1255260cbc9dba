namespace Game;

public sealed class BotRewardWindowEvents : IEventProvider
{
    [AudioBinding] public EVEvent? OpenWindow;
    [AudioBinding] public EVEvent? CloseWindow;
    [AudioBinding] public EVEvent? Claim;

    /// <summary>Shows the next part of the reward, or closes the window after the last one.</summary>
    [AudioBinding] public EVEvent? Ok;
}

public sealed class ClaimBotRewardButton() : EventButton<BotRewardWindowEvents>(reward => reward.Claim?.Invoke());
public sealed class OkBotRewardButton() : EventButton<BotRewardWindowEvents>(reward => reward.Ok?.Invoke());
public sealed class CloseBotRewardWindowButton() : EventButton<BotRewardWindowEvents>(reward => reward.CloseWindow?.Invoke());
