namespace RPC;

public sealed class PublicChatMessage
{
    public long UserId { get; set; }
    public string UserNick { get; set; } = "";

    /// <summary><see cref="DateTime.ToBinary"/> of a time in UTC.</summary>
    public long TimestampBinary { get; set; }

    public string MessageText { get; set; } = "";
}

public sealed class SchoolChatMessage
{
    public long UserId { get; set; }
    public string UserNick { get; set; } = "";
    public long TimestampBinary { get; set; }
    public string MessageText { get; set; } = "";
}
