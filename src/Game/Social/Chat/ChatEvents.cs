namespace Game;

public sealed class ChatEvents : IEventProvider
{
    /// <summary>Whether the school chat has messages that the player has not seen.</summary>
    public EVEvent<bool>? NewSchoolChatMessagesAvailable;

    /// <summary>The list of school messages was loaded, or has a new one.</summary>
    public EVEvent? SchoolChatMessagesUpdated;
}

public sealed class NewSchoolMessageNotifier() : EventNotifier<ChatEvents>((chat, show) => chat.NewSchoolChatMessagesAvailable += show);

public sealed class ChatButton : UIButtonActor
{
    protected override void OnClick()
    {
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(ChatScreenGameContext), 0);
        Events<GlobalUIEvents>().SetContextHelpButtonInterfaceActive?.Invoke(false);
    }
}

public sealed class ChatScreenCloseButton : BackButton<HomeRoomGameContext>;
