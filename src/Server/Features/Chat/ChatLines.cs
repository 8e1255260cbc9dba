using System.Globalization;

namespace Server;

/// <summary>Keeps the lines of a chat, be it the public one or a school's, and words them for each listener.</summary>
public sealed class ChatLines(NeighbourTexts texts, TimeProvider time, Random random) : IRules
{
    const int MaxStoredLines = 100;

    /// <summary>A player may say so many lines within so many seconds.</summary>
    internal const int MaxBurst = 20, BurstSeconds = 10;

    /// <summary>Returns null if the message is blank. Refuses a flood.</summary>
    internal ChatLine? Add(List<ChatLine> chat, Player speaker, string message)
    {
        var text = WrittenText.Clean(Shorten(message));
        if (text == "") return null;
        if (RecentLines(chat, speaker) >= MaxBurst) throw new Refusal(Refusal.TooManyChatLines);
        return Store(chat, speaker, text);
    }

    /// <param name="word">Takes the place of {0} in the text: a name, a code.</param>
    /// <param name="at">The time to show, if it is not the present.</param>
    internal ChatLine Add(List<ChatLine> chat, Neighbour speaker, string textKey, string word = "", DateTimeOffset? at = null) =>
        Store(chat, speaker, word, textKey, at);

    /// <summary>One of the texts that were said longest ago, so that none comes again soon.</summary>
    internal string Unheard(List<ChatLine> chat, string beginning)
    {
        var oldestFirst = texts.Keys(beginning).OrderBy(key => chat.FindLastIndex(line => line.TextKey == key)).ToArray();
        return oldestFirst[random.Next((oldestFirst.Length + 2) / 3)];
    }

    internal T ToProtocol<T>(ChatLine line, string language) where T : ChatMessage, new() => new()
    {
        UserId = line.UserId,
        UserNick = line.UserNick,
        TimestampBinary = line.TimestampBinary,
        MessageText = line.TextKey is null ? line.MessageText : texts.Get(line.TextKey, language).Replace("{0}", line.MessageText),
    };

    ChatLine Store(List<ChatLine> chat, Account speaker, string text, string? textKey = null, DateTimeOffset? at = null)
    {
        var line = new ChatLine(speaker.Data.Id, speaker.Data.Name, (at ?? time.GetUtcNow()).UtcDateTime.ToBinary(), text, textKey);
        chat.Add(line);
        if (chat.Count > MaxStoredLines) chat.RemoveAt(0);
        return line;
    }

    /// <summary>Lines with a later date than now do not count: they are older than a change of the clock.</summary>
    int RecentLines(List<ChatLine> chat, Player player)
    {
        var now = time.GetUtcNow().UtcDateTime;
        return chat.Count(line =>
            line.UserId == player.Data.Id && (now - DateTime.FromBinary(line.TimestampBinary)).TotalSeconds is >= 0 and < BurstSeconds);
    }

    /// <summary>Keeps the whole characters that fit into <see cref="Limits.ChatLineLength"/> UTF-16 code units; an emoji may take a dozen.</summary>
    static string Shorten(string message)
    {
        var end = 0;
        while (StringInfo.GetNextTextElementLength(message, end) is var length and > 0 && end + length <= Limits.ChatLineLength) end += length;
        return message[..end];
    }
}
