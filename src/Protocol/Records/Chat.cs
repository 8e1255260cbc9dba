namespace RPC;

/// <summary>What a player has said in a chat.</summary>
public abstract class ChatMessage
{
    public long UserId { get; set; }
    public string UserNick { get; set; } = "";

    /// <summary><see cref="DateTime.ToBinary"/> of a time in UTC.</summary>
    public long TimestampBinary { get; set; }

    public string MessageText { get; set; } = "";
}

public sealed class PublicChatMessage : ChatMessage;

public sealed class SchoolChatMessage : ChatMessage;
