namespace Server;

/// <summary>The public chat.</summary>
public sealed class Chat(World world, ChatLines lines, Push push, RuleFinder ruleFinder) : IRules
{
    public PublicChatMessage[] GetLastPublicChatMessages(Session session) =>
        [.. world.PublicChat.Select(line => lines.ToProtocol<PublicChatMessage>(line, session.Player?.Language ?? session.Language))];

    /// <summary>Also pushes the message to its sender, whose client shows it only then.</summary>
    public void SendMessageToPublicChat(Player player, string message)
    {
        if (lines.Add(world.PublicChat, player, message) is not { } line) return;
        push.ToAll.OnUserPostedMessageToPublicChat(lines.ToProtocol<PublicChatMessage>(line, player.Language));
        foreach (var listener in ruleFinder.All<IChatListener>()) listener.Said(player, line.MessageText);
    }

    /// <summary>Lets a neighbour say a text of Neighbours.json, to each player in the player's own language.</summary>
    /// <param name="word">Takes the place of {0} in the text: a name, a code.</param>
    /// <param name="at">The time to show, if it is not the present.</param>
    internal void Say(Neighbour neighbour, string textKey, string word = "", DateTimeOffset? at = null)
    {
        var line = lines.Add(world.PublicChat, neighbour, textKey, word, at);
        foreach (var listener in push.Online)
            push.To(listener).OnUserPostedMessageToPublicChat(lines.ToProtocol<PublicChatMessage>(line, listener.Language));
    }
}

/// <summary>Rules that hear what players say in the public chat.</summary>
interface IChatListener : IRules
{
    /// <summary>Called after the line has been sent to everybody.</summary>
    void Said(Player speaker, string text);
}
