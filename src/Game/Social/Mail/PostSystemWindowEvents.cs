namespace Game;

/// <summary>Events of the mail window, of a single letter and of the summary of all prizes.</summary>
public sealed class PostSystemWindowEvents : IEventProvider
{
    /// <summary>The argument is not used.</summary>
    public EVEvent<long>? OpenWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseWindow;

    /// <summary>A letter in the list was pressed.</summary>
    public EVEvent<PostSystemMessage>? OpenMessageEntry;
    public EVEvent? MessagesFilterButtonClicked;

    /// <summary>Refills the list: which letters to show, and all letters.</summary>
    public EVEvent<PostSystemDisplayMode, List<PostSystemMessage>?>? SetMessageDisplayMode;

    public EVEvent? CollectAll;
    public EVEvent? ReadAll;

    public EVEvent<PostSystemMessage>? OpenMessage;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseMessage;

    /// <summary>Claims the prizes of the letter that is open, and marks it as read.</summary>
    public EVEvent? Collect;
    public EVEvent? DetailsButtonPressed;

    public EVEvent? MessagePrizesTotalOpenWindowButtonClicked;
    public EVEvent<List<UserLetterPrize>>? OpenMessagePrizesTotalWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseMessagePrizesTotalWindow;

    /// <summary>Unread letters have come while the window was closed.</summary>
    public EVEvent? NewMessagesArrived;

    // Unused.
    public EVEvent<PostSystemMessage>? MessageEntrySelected;
}

/// <summary>Which letters the list shows.</summary>
public enum PostSystemDisplayMode { All, NewMessages, ReadMessages }

public sealed class PostSystemButton() : EventButton<PostSystemWindowEvents>(mail => mail.OpenWindow?.Invoke(0));
public sealed class PostSystemWindowCloseButton() : EventButton<PostSystemWindowEvents>(mail => mail.CloseWindow?.Invoke());
public sealed class PostSystemMessagesFilterButton() : EventButton<PostSystemWindowEvents>(mail => mail.MessagesFilterButtonClicked?.Invoke());
public sealed class PostSystemCollectAllButton() : EventButton<PostSystemWindowEvents>(mail => mail.CollectAll?.Invoke());
public sealed class MessagePrizeReadAllButton() : EventButton<PostSystemWindowEvents>(mail => mail.ReadAll?.Invoke());
public sealed class PostSystemCollectButton() : EventButton<PostSystemWindowEvents>(mail => mail.Collect?.Invoke());
public sealed class PostSystemCloseMessageButton() : EventButton<PostSystemWindowEvents>(mail => mail.CloseMessage?.Invoke());
public sealed class PostSystemMessageDetailsButton() : EventButton<PostSystemWindowEvents>(mail => mail.DetailsButtonPressed?.Invoke());

public sealed class MessagePrizeTotalWindowOpenButton()
    : EventButton<PostSystemWindowEvents>(mail => mail.MessagePrizesTotalOpenWindowButtonClicked?.Invoke());

public sealed class MessagePrizeTotalWindowCloseButton() : EventButton<PostSystemWindowEvents>(mail => mail.CloseMessagePrizesTotalWindow?.Invoke());

/// <summary>The badge of the mail button.</summary>
public sealed class PostSystemButtonNotifier : Notifier
{
    protected override void EventsSubscription()
    {
        DeactivateNotifier();
        Events<PostSystemWindowEvents>().NewMessagesArrived += () => SetNotifierActive(true);
        Events<PostSystemWindowEvents>().OpenWindow += _ => DeactivateNotifier();
        Events<SystemEvents>().AccountDataUnavailable += DeactivateNotifier;
    }
}
