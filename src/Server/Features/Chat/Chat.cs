namespace Server;

/// <summary>The public chat.</summary>
public sealed class Chat(World world, ChatLines lines, Push push, RuleFinder ruleFinder, TimeProvider time) : IRules
{
    /// <summary>The lines of the last seconds, with the address of the machine that sent each.</summary>
    readonly Queue<(string Address, DateTimeOffset At)> recent = [];

    /// <summary>What was asked for last. It stays the same until somebody speaks, so that it is written down only once.</summary>
    (ChatLine? LastLine, string Language, PublicChatMessage[] Messages) answer = (null, "", []);

    public PublicChatMessage[] GetLastPublicChatMessages(Session session)
    {
        var (lastLine, language) = (world.PublicChat.LastOrDefault(), session.Player?.Language ?? session.Language);
        if (!ReferenceEquals(answer.LastLine, lastLine) || answer.Language != language)
            answer = (lastLine, language, [.. world.PublicChat.Select(line => lines.ToProtocol<PublicChatMessage>(line, language))]);
        return answer.Messages;
    }

    /// <summary>Also pushes the message to its sender, whose client shows it only then.</summary>
    public void SendMessageToPublicChat(Player player, Session session, string message)
    {
        RefuseFlood(session.Address);
        if (lines.Add(world.PublicChat, player, message) is not { } line) return;
        recent.Enqueue((session.Address, time.GetUtcNow()));
        push.ToAll.OnUserPostedMessageToPublicChat(lines.ToProtocol<PublicChatMessage>(line, player.Language));
        foreach (var listener in ruleFinder.All<IChatListener>()) listener.Said(player, line.MessageText);
    }

    /// <summary>Lets a neighbour say a text of Neighbours.json, to each player in the player's own language.</summary>
    /// <param name="word">Takes the place of {0} in the text: a name, a code.</param>
    /// <param name="at">The time to show, if it is not the present.</param>
    internal void Say(Neighbour neighbour, string textKey, string word = "", DateTimeOffset? at = null)
    {
        var line = lines.Add(world.PublicChat, neighbour, textKey, word, at);
        foreach (var listeners in push.Online.GroupBy(listener => listener.Language))
            push.To(listeners).OnUserPostedMessageToPublicChat(lines.ToProtocol<PublicChatMessage>(line, listeners.Key));
    }

    /// <summary>
    /// All accounts of one address together may say as much as one player: anybody can open more of them. This machine is trusted; without a
    /// proxy, everybody is on it.
    /// </summary>
    void RefuseFlood(string address)
    {
        while (recent.TryPeek(out var oldest) && (time.GetUtcNow() - oldest.At).TotalSeconds >= ChatLines.BurstSeconds) recent.Dequeue();
        if (address != "" && recent.Count(line => line.Address == address) >= ChatLines.MaxBurst) throw new Refusal(Refusal.TooManyChatLines);
    }
}

/// <summary>Rules that hear what players say in the public chat.</summary>
interface IChatListener : IRules
{
    /// <summary>Called after the line has been sent to everybody.</summary>
    void Said(Player speaker, string text);
}
