namespace Server;

/// <summary>Rules that give something for a video.</summary>
interface IVideoReward : IRules
{
    AdActionType Pays { get; }

    /// <param name="id">What it is for: a potion, a level of the map.</param>
    void Give(Player player, long id);
}

/// <summary>Videos that are counted for each place of the map by itself.</summary>
interface IVideoRewardByPlace : IVideoReward
{
    void Tell(IClient client, byte gameLevel, int watched, int most);
}

/// <summary>
/// Videos pay for small things, a few times a day. Clients show them; that one was watched to its end is told by whoever
/// plays it, not by the client.
/// </summary>
public sealed class Videos(World world, Tables tables, Features features, Push push, TimeProvider time) : IGreeting, ILevelUp, ITimed
{
    Greeting IGreeting.Turn => Greeting.Videos;

    void IGreeting.Greet(Player player, IClient client) => Tell(player, client);

    void ILevelUp.Reached(Player player, byte level) => Tell(player, push.To(player));

    /// <summary>A new day begins a day after the first video of the last one.</summary>
    void ITimed.Beat()
    {
        foreach (var player in world.Players)
        {
            if (player.Videos.Count == 0 || player.Videos[0].WatchedAt.AddDays(1) > time.GetUtcNow()) continue;
            player.Videos.Clear();
            Tell(player, push.To(player));
        }
    }

    [Command("watched PLACEMENT userid=1001 potionid=1023: somebody has seen a video to its end")]
    internal string Watched(string placement, string parameters)
    {
        var values = parameters.Split(' ').Select(parameter => parameter.Split('=')).ToLookup(parts => parts[0], parts => long.Parse(parts[^1]));
        var (userId, id) = (values["userid"].FirstOrDefault(), values.FirstOrDefault(value => value.Key != "userid")?.First() ?? 0);
        if (world.Player(userId) is not { } player) return $"There is no player {userId}";
        if (features.All<IVideoReward>().FirstOrDefault(reward => NameOf(reward) == placement) is not { } reward) return $"There is no placement {placement}";
        if (CountOf(player, reward, id) >= MostOf(reward)) return "That was one too many for today";

        reward.Give(player, id);
        player.Videos.Add(new(reward.Pays, id, time.GetUtcNow()));
        Tell(player, push.To(player));
        return "rewarded";
    }

    /// <summary>Which videos there are for the player at present.</summary>
    void Tell(Player player, IClient client)
    {
        var rewards = features.All<IVideoReward>();
        client.OnAdPlacementsAvailable([.. rewards.Where(IsLeft).Select(reward => new AdPlacement { PlacementId = NameOf(reward), Action = reward.Pays })]);
        foreach (var reward in rewards.OfType<IVideoRewardByPlace>())
            for (byte level = 1; level <= player.Data.Level; level++) reward.Tell(client, level, CountOf(player, reward, level), MostOf(reward));

        bool IsLeft(IVideoReward reward) => reward is IVideoRewardByPlace || CountOf(player, reward, id: 0) < MostOf(reward);
    }

    int MostOf(IVideoReward reward) => tables.VideosPerDay[reward.Pays];

    static int CountOf(Player player, IVideoReward reward, long id) =>
        player.Videos.Count(video => video.Action == reward.Pays && (reward is not IVideoRewardByPlace || video.Id == id));

    static string NameOf(IVideoReward reward) => $"{reward.Pays}";
}
