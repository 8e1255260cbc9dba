namespace Server;

/// <summary>
/// Rewards watched videos, up to a daily limit for each reward. The video provider reports a finished video through the "watched"
/// command; the client does not.
/// </summary>
public sealed class Videos(VideoTable table, RuleFinder ruleFinder, Push push, CommandWords words, TimeProvider time) : IGreeting, ILevelUp, ITimed
{
    Greeting IGreeting.Order => Greeting.Videos;

    void IGreeting.Greet(Player player, IClient client) => PushAvailable(player, client);

    void ILevelUp.Reached(Player player, byte level) => PushAvailable(player, push.To(player));

    /// <summary>Resets the daily counts 24 hours after the first counted video.</summary>
    void ITimed.Beat(Player player)
    {
        if (player.Videos.Count == 0 || player.Videos[0].WatchedAt.AddDays(1) > time.GetUtcNow()) return;
        player.Videos.Clear();
        foreach (var reward in ruleFinder.All<IVideoReward>()) reward.Renew(player);
        PushAvailable(player, push.To(player));
    }

    [Command("watched PLACEMENT userid=ID potionid=1023: rewards a video that was watched to its end")]
    internal string Watched(string placement, [RestOfLine] string parameters)
    {
        var values = parameters.Split(' ').Select(parameter => parameter.Split('=')).ToLookup(parts => parts[0], parts => parts[^1]);
        var player = words.Player(values["userid"].FirstOrDefault() ?? throw new UsageException("userid is missing"));
        var id = long.Parse(values.FirstOrDefault(value => value.Key != "userid")?.First() ?? "0");
        if (ruleFinder.All<IVideoReward>().FirstOrDefault(reward => NameOf(reward) == placement) is not { } reward)
            throw new UsageException($"There is no placement {placement}");
        if (CountOf(player, reward, id) >= DailyLimit(reward)) return "That was one too many for today";

        reward.Give(player, id);
        player.Videos.Add(new(reward.Action, id, time.GetUtcNow()));
        PushAvailable(player, push.To(player));
        return "rewarded";
    }

    void PushAvailable(Player player, IClient client)
    {
        var rewards = ruleFinder.All<IVideoReward>();
        client.OnAdPlacementsAvailable(
            [.. rewards.Where(IsAvailable).Select(reward => new AdPlacement { PlacementId = NameOf(reward), Action = reward.Action })]);
        foreach (var reward in rewards.OfType<IVideoRewardByGameLevel>())
            for (byte level = 1; level <= player.Data.Level; level++)
                reward.PushCount(client, level, CountOf(player, reward, level), DailyLimit(reward));

        bool IsAvailable(IVideoReward reward) => reward is IVideoRewardByGameLevel || CountOf(player, reward, id: 0) < DailyLimit(reward);
    }

    int DailyLimit(IVideoReward reward) => table.Uses[reward.Action];

    static int CountOf(Player player, IVideoReward reward, long id) =>
        player.Videos.Count(video => video.Action == reward.Action && (reward is not IVideoRewardByGameLevel || video.Id == id));

    static string NameOf(IVideoReward reward) => $"{reward.Action}";
}

/// <param name="Uses">The daily limit of each reward.</param>
[Table("videos")]
public sealed record VideoTable(Dictionary<AdActionType, int> Uses);
