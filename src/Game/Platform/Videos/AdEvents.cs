namespace Game;

/// <summary>Requests for rewarded videos, and changes of the video's state.</summary>
public sealed class AdEvents : IEventProvider
{
    public EVEvent? LowSpellButtonPressed;
    public EVEvent<UserAttack>? LowSpell;
    public EVEvent? GetCraftAttemptButtonPressed;
    public EVEvent? AcceleratePotionButtonPressed;
    public EVEvent? GetWeedPadButtonPressed;

    /// <summary>Requests the video for an extra battle reward. The argument is the id of the defeated monster.</summary>
    public EVEvent<long>? ExtraBattleReward;

    public EVEvent<bool>? RewardedVideoAvailable;
    public EVEvent? RewardedVideoOpened;
    public EVEvent? RewardedVideoClosed;

    /// <summary>Raised when a video has been watched to the end. The argument is the placement name.</summary>
    public EVEvent<string>? RewardedVideoRewarded;

    // Unused.
    public EVEvent<byte>? GetCraftAttempt;
}
