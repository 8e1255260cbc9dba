using System.Globalization;

namespace Server;

public sealed class Chat(World world, Push push, TimeProvider time) : IRules
{
    const int MaxStoredMessages = 100, MaxMessageLength = 500;

    public PublicChatMessage[] GetLastPublicChatMessages() => [.. world.PublicChat];

    /// <summary>Also pushes the message to its sender, whose client shows it only then.</summary>
    public void SendMessageToPublicChat(Player player, string message)
    {
        var text = Shorten(message);
        if (string.IsNullOrWhiteSpace(text)) return;
        var line = new PublicChatMessage
        {
            UserId = player.Data.Id,
            UserNick = player.Data.Name,
            TimestampBinary = time.GetUtcNow().UtcDateTime.ToBinary(),
            MessageText = text,
        };
        world.PublicChat.Add(line);
        if (world.PublicChat.Count > MaxStoredMessages) world.PublicChat.RemoveAt(0);
        push.ToAll.OnUserPostedMessageToPublicChat(line);
    }

    /// <summary>Keeps the whole characters that fit into <see cref="MaxMessageLength"/> UTF-16 code units; an emoji may take a dozen.</summary>
    static string Shorten(string message)
    {
        var end = 0;
        while (StringInfo.GetNextTextElementLength(message, end) is var length and > 0 && end + length <= MaxMessageLength) end += length;
        return message[..end];
    }
}
