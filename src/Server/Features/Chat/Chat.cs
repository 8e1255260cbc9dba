namespace Server;

public sealed class Chat(World world, Push push, TimeProvider time) : IRules
{
    const int MaxStoredMessages = 100, MaxMessageLength = 500;

    public PublicChatMessage[] GetLastPublicChatMessages() => [.. world.PublicChat];

    /// <summary>Also pushes the message to its sender, whose client shows it only then.</summary>
    public void SendMessageToPublicChat(Player player, string message)
    {
        if (string.IsNullOrWhiteSpace(message)) return;
        var line = new PublicChatMessage
        {
            UserId = player.Data.Id,
            UserNick = player.Data.Name,
            TimestampBinary = time.GetUtcNow().UtcDateTime.ToBinary(),
            MessageText = message.Length > MaxMessageLength ? message[..MaxMessageLength] : message,
        };
        world.PublicChat.Add(line);
        if (world.PublicChat.Count > MaxStoredMessages) world.PublicChat.RemoveAt(0);
        push.ToAll.OnUserPostedMessageToPublicChat(line);
    }
}
