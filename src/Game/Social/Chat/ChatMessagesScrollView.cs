using System.Numerics;
using System.Runtime.CompilerServices;

namespace Game;

using Utility.Linq;

/// <summary>A chat's messages, the newest at the bottom. Loaded once, then kept up to date by pushes until it is switched off.</summary>
public abstract class ChatMessagesScrollView<TMessage, TEntry> : GeneralEntityScrollView<long, TMessage, TEntry>
    where TMessage : ChatMessage where TEntry : ChatMessageEntry<TMessage, TEntry>
{
    List<TMessage>? shown;
    int loads;
    bool isOutdated;

    protected ChatMessagesScrollView() => initialNormalizedPosition = Vector2.Zero;

    /// <summary>The highest number of messages in the list.</summary>
    public int maxMessagesCount { get; init; } = 100;

    /// <summary>The player whose own messages stand out; 0 while the list is switched off.</summary>
    public long userId { get; private set; }

    /// <summary>All messages received; null until they have been loaded.</summary>
    protected List<TMessage>? messages { get; private set; }

    protected abstract Task<TMessage[]> GetLastMessages();

    /// <summary>Makes the next <see cref="Setup(long, bool, Action)"/> load the messages again. Until then, pushes are still kept.</summary>
    public void Outdate() => isOutdated = true;

    /// <summary>Fills the list, from the server if need be.</summary>
    /// <param name="keepMessages">False switches the list off and forgets its messages.</param>
    public async Task Setup(long id, bool keepMessages, Action? postSetup = null)
    {
        var load = ++loads;
        if (!keepMessages) messages = null;
        else if (messages is null || isOutdated)
        {
            var received = await BusyServerCall.GetAsync(GetLastMessages());
            if (load != loads || !this.IsAlive()) return; // the player has logged out, or a newer request fills the list
            if (received is not null) (messages, isOutdated) = ([.. received], false);
        }
        userId = id;
        SetupInner(messages, postSetup: postSetup);
    }

    protected override List<TMessage> BuildEntityList(IEnumerable<TMessage>? list) =>
        shown = [.. list.OrderBy(message => PackedDate.Read(message.TimestampBinary)).TakeLast(maxMessagesCount)];

    protected override void SetupButton(TEntry button, TMessage item) => button.Setup(item, item.UserId == userId);

    /// <summary>Appends a pushed message, which is not sorted in until the list is filled again.</summary>
    /// <returns>False if the list is switched off or not yet loaded; the message is then ignored.</returns>
    protected bool Append(TMessage message, string description, [CallerMemberName] string method = "")
    {
        var posted = PackedDate.Read(message.TimestampBinary);
        Debug.Log(this, description, method);
        Debug.Log(this, $"Timestamp: kind={posted.Kind}, value={posted}", method);
        if (userId <= 0 || shown is null) return false;
        messages?.Add(message);
        var follows = IsAtEnd || message.UserId == userId;
        SaveLayout();
        while (shown.Count > 0 && shown.Count >= maxMessagesCount)
        {
            shown.RemoveAt(0);
            RemoveButtonAt(0);
        }
        shown.Add(message);
        AddButton(message);
        RestoreLayout();
        if (follows) SetNormalizedPosition(Vector2.Zero);
        return true;
    }

    /// <summary>Whether the newest message is in view; false while the player reads older ones.</summary>
    bool IsAtEnd => Owner.Get<ScrollRect>() is var list && (list.VisibleShare.Y >= 1 || list.NormalizedPosition.Y < 0.01f);
}

public sealed class PublicChatMessagesScrollView : ChatMessagesScrollView<PublicChatMessage, PublicChatMessageEntry>
{
    protected override void Created()
    {
        base.Created();
        LocalHub.EvtOnUserPostedMessageToPublicChat += OnUserPostedMessageToPublicChat;
    }

    protected override Task<PublicChatMessage[]> GetLastMessages() => LocalHub.GetLastPublicChatMessages();

    void OnUserPostedMessageToPublicChat(PublicChatMessage message) => Append(message, $"Received public message=\"{message.MessageText}\"");
}

public sealed class SchoolChatMessagesScrollView : ChatMessagesScrollView<SchoolChatMessage, SchoolChatMessageEntry>
{
    protected override void Created()
    {
        base.Created();
        LocalHub.EvtOnUserPostedMessageToSchoolChat += OnUserPostedMessageToSchoolChat;
    }

    public override void SetupInner(IEnumerable<SchoolChatMessage>? list, int selectIndex = -1, Action? postSetup = null)
    {
        base.SetupInner(list, selectIndex, postSetup);
        SetLastReceivedSchoolMessage();
    }

    protected override Task<SchoolChatMessage[]> GetLastMessages() => LocalHub.GetLastSchoolChatMessages();

    /// <summary>Logs only the length, because the school chat is private.</summary>
    void OnUserPostedMessageToSchoolChat(SchoolChatMessage message)
    {
        if (Append(message, $"Received school message of {message.MessageText.Length} characters")) SetLastReceivedSchoolMessage();
    }

    void SetLastReceivedSchoolMessage()
    {
        if (messages is { Count: > 0 })
            ChatNotificationPrefs.LastReceivedSchoolMessage = messages.Max(message => PackedDate.Read(message.TimestampBinary));
        Events<ChatEvents>().SchoolChatMessagesUpdated?.Invoke();
    }
}
