namespace Game;

/// <summary>What a video is watched for, and what becomes of it.</summary>
public sealed class AdEvents : IEventProvider
{
    public EVEvent? LowSpellButtonPressed;
    public EVEvent<UserAttack>? LowSpell;
    public EVEvent? GetCraftAttemptButtonPressed;
    public EVEvent<byte>? GetCraftAttempt;
    public EVEvent? AcceleratePotionButtonPressed;
    public EVEvent? GetWeedPadButtonPressed;

    /// <summary>For a monster that is defeated.</summary>
    public EVEvent<long>? ExtraBattleReward;

    public EVEvent<bool>? RewardedVideoAvailable;
    public EVEvent? RewardedVideoOpened;
    public EVEvent? RewardedVideoClosed;

    /// <summary>Seen to the end; the name of its placement.</summary>
    public EVEvent<string>? RewardedVideoRewarded;
}
