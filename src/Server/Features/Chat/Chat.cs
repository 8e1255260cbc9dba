using System.Globalization;

namespace Server;

/// <summary>The public chat.</summary>
public sealed class Chat(World world, Push push, RuleFinder ruleFinder, NeighbourTexts texts, TimeProvider time) : IRules
{
    const int MaxStoredLines = 100, MaxLength = 500;

    /// <summary>A player may say so many lines within so many seconds.</summary>
    const int MaxBurst = 20, BurstSeconds = 10;

    public PublicChatMessage[] GetLastPublicChatMessages(Session session) =>
        [.. world.PublicChat.Select(line => ToProtocol(line, session.Player?.Language ?? session.Language))];

    /// <summary>Also pushes the message to its sender, whose client shows it only then.</summary>
    public void SendMessageToPublicChat(Player player, string message)
    {
        var text = Shorten(message);
        if (string.IsNullOrWhiteSpace(text)) return;
        if (RecentLines(player) >= MaxBurst) throw new Refusal(Refusal.TooManyChatLines);
        var line = Add(player, text);
        push.ToAll.OnUserPostedMessageToPublicChat(ToProtocol(line, player.Language));
        foreach (var listener in ruleFinder.All<IChatListener>()) listener.Said(player, text);
    }

    /// <summary>Lets a neighbour say a text of Neighbours.json, to each player in the player's own language.</summary>
    /// <param name="word">Takes the place of {0} in the text: a name, a code.</param>
    /// <param name="at">The time to show, if it is not the present.</param>
    internal void Say(Neighbour neighbour, string textKey, string word = "", DateTimeOffset? at = null)
    {
        var line = Add(neighbour, word, textKey, at);
        foreach (var listener in push.Online) push.To(listener).OnUserPostedMessageToPublicChat(ToProtocol(line, listener.Language));
    }

    ChatLine Add(Account speaker, string text, string? textKey = null, DateTimeOffset? at = null)
    {
        var line = new ChatLine(speaker.Data.Id, speaker.Data.Name, (at ?? time.GetUtcNow()).UtcDateTime.ToBinary(), text, textKey);
        world.PublicChat.Add(line);
        if (world.PublicChat.Count > MaxStoredLines) world.PublicChat.RemoveAt(0);
        return line;
    }

    /// <summary>Lines with a later date than now do not count: they are older than a change of the clock.</summary>
    int RecentLines(Player player)
    {
        var now = time.GetUtcNow().UtcDateTime;
        return world.PublicChat.Count(line =>
            line.UserId == player.Data.Id && (now - DateTime.FromBinary(line.TimestampBinary)).TotalSeconds is >= 0 and < BurstSeconds);
    }

    PublicChatMessage ToProtocol(ChatLine line, string language) => new()
    {
        UserId = line.UserId,
        UserNick = line.UserNick,
        TimestampBinary = line.TimestampBinary,
        MessageText = line.TextKey is null ? line.MessageText : texts.Get(line.TextKey, language).Replace("{0}", line.MessageText),
    };

    /// <summary>Keeps the whole characters that fit into <see cref="MaxLength"/> UTF-16 code units; an emoji may take a dozen.</summary>
    static string Shorten(string message)
    {
        var end = 0;
        while (StringInfo.GetNextTextElementLength(message, end) is var length and > 0 && end + length <= MaxLength) end += length;
        return message[..end];
    }
}

/// <summary>Rules that hear what players say in the public chat.</summary>
interface IChatListener : IRules
{
    /// <summary>Called after the line has been sent to everybody.</summary>
    void Said(Player speaker, string text);
}
