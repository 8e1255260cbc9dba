namespace Game;

/// <summary>The two looks of a chat message, of which one is shown.</summary>
public sealed record ChatMessageLooks
{
    public required SceneObject userMessageBg { get; init; }
    public required Text userMessageHeader { get; init; }
    public required Text userMessageText { get; init; }
    public required SceneObject otherMessageBg { get; init; }
    public required Text otherMessageHeader { get; init; }
    public required Text otherMessageText { get; init; }
    public required Image otherFace { get; init; }
}

/// <summary>One message of a chat. The player's own messages look different from those of others.</summary>
public abstract class ChatMessageEntry<TMessage, TEntry> : GeneralEntityButton<TMessage, TEntry>
    where TMessage : ChatMessage where TEntry : ChatMessageEntry<TMessage, TEntry>
{
    static readonly Term Header = "{0} {1}:";

    public required ChatMessageLooks looks { get; init; }

    public void Setup(TMessage item, bool userMessage)
    {
        Setup(item);
        looks.userMessageBg.Active = userMessage;
        looks.otherMessageBg.Active = !userMessage;
        if (userMessage) Show(item, looks.userMessageHeader, looks.userMessageText);
        else Show(item, looks.otherMessageHeader, looks.otherMessageText);
        looks.otherFace.Picture = Face(item.UserId);
    }

    static void Show(TMessage item, Text header, Text text)
    {
        header.Content = Header.With(PackedDate.Read(item.TimestampBinary).AsMoment, Term.Plain(item.UserNick));
        text.Content = Term.Plain(item.MessageText);
    }
}

public sealed class PublicChatMessageEntry : ChatMessageEntry<PublicChatMessage, PublicChatMessageEntry>;

public sealed class SchoolChatMessageEntry : ChatMessageEntry<SchoolChatMessage, SchoolChatMessageEntry>;
