namespace Server;

/// <summary>Lets neighbours talk in the public chat while a player is logged in, and answer what players say.</summary>
public sealed class SmallTalk(
    World world, Chat chat, ChatLines lines, ChatTable table, Neighbours neighbours, Push push, Random random, TimeProvider time)
    : ITimed, ILoggingIn, IChatListener
{
    /// <summary>The lines that a new world's first player finds.</summary>
    const int FirstLines = 4;

    void ILoggingIn.LoggingIn(Player player)
    {
        if (world.PublicChat.Count > 0) return;
        var now = time.GetUtcNow();
        for (var i = FirstLines; i > 0; i--) chat.Say(AnyNeighbour(), Unheard("Public"), at: now.AddSeconds(-i * table.ChatEverySeconds));
        world.NeighboursTalkAt = After(table.ChatEverySeconds);
    }

    void ITimed.Beat(Player player)
    {
        if (!push.IsOnline(player)) return;
        var now = time.GetUtcNow();
        if (player.ChatAnswerAt <= now)
        {
            player.ChatAnswerAt = null;
            chat.Say(LatestSpeaker() ?? AnyNeighbour(), Unheard("Answer"), player.Data.Name);
        }
        if (world.NeighboursTalkAt > now) return;
        world.NeighboursTalkAt = After(table.ChatEverySeconds);
        chat.Say(AnyNeighbour(), Unheard("Public"));
    }

    /// <summary>Several lines in a row get one answer.</summary>
    void IChatListener.Said(Player speaker, string text) => speaker.ChatAnswerAt ??= After(table.AnswerSeconds);

    DateTimeOffset After(double seconds) => time.GetUtcNow().AddSeconds(seconds * (0.5 + random.NextDouble()));

    internal Neighbour AnyNeighbour() => neighbours.All[random.Next(neighbours.All.Count)];

    /// <summary>The neighbour who spoke last, with whom a player seems to be talking.</summary>
    Neighbour? LatestSpeaker()
    {
        var line = world.PublicChat.FindLast(line => line.TextKey is not null);
        return neighbours.All.FirstOrDefault(neighbour => neighbour.Id == line?.UserId);
    }

    /// <summary>One of the texts that were said longest ago, so that none comes again soon.</summary>
    internal string Unheard(string beginning) => lines.Unheard(world.PublicChat, beginning);
}
