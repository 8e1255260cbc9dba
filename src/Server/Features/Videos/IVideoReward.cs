namespace Server;

/// <summary>Rules that give a reward for a watched video.</summary>
interface IVideoReward : IRules
{
    AdActionType Action { get; }

    /// <param name="id">The target of the reward: such as a potion's id or a game level.</param>
    void Give(Player player, long id);

    /// <summary>Called when the daily counts begin again.</summary>
    void Renew(Player player) { }
}

/// <summary>A video reward whose daily limit is counted for each game level separately.</summary>
interface IVideoRewardByGameLevel : IVideoReward
{
    void PushCount(IClient client, byte gameLevel, int watched, int limit);
}
