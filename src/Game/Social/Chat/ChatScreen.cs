namespace Game;

/// <summary>Fills the tabs of the chat screen, shows the school's tab only to its members, and tells whether there is something new in it.</summary>
public sealed class ChatScreen : GameComponent
{
    /// <summary>Empty until the first tab has been chosen; the screen then keeps the tab that was open last.</summary>
    Term? _currentPanel;
    bool schoolMember;
    bool contextActivated;
    bool schoolChatActivated;

    public Term _initialPanel { get; init; } = Terms.Screens.ChatScreen_PublicChatTab;
    public required PublicChatPanel _publicChatPanel { get; init; }
    public required SchoolChatPanel _schoolChatPanel { get; init; }
    public required TechnicalSupportPanel _technicalSupportPanel { get; init; }
    public required SceneObject _schoolTabSwitchButton { get; init; }

    static ChatEvents Chat => Events<ChatEvents>();

    protected override void Created()
    {
        Events<SystemEvents>().AccountDataAvailable += OnAccountDataAvailable;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        Events<SystemEvents>().SystemLanguageChanged += _ => Outdate(); // the server knows some messages in several languages
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<RoomEvents>().WindowPanelSwitched += OnWindowPanelSwitched;
        Events<SchoolEvents>().SchoolMember += OnSchoolMember;
        Chat.SchoolChatMessagesUpdated += CheckNewMessages;
    }

    /// <summary>Loads the messages again: after a lost connection, some have been missed.</summary>
    void OnAccountDataAvailable(AccountData data)
    {
        Outdate();
        _publicChatPanel.Setup(true);
        _technicalSupportPanel.Setup();
    }

    void Outdate()
    {
        _publicChatPanel._publicChatMessagesScrollView.Outdate();
        _schoolChatPanel._schoolChatMessagesScrollView.Outdate();
    }

    void OnAccountDataUnavailable()
    {
        Chat.NewSchoolChatMessagesAvailable?.Invoke(false);
        _publicChatPanel.Setup(false);
        schoolMember = false;
        SetupSchoolChat();
    }

    void OnGameContextActivated(string name, long arg)
    {
        if (name != nameof(ChatScreenGameContext))
        {
            CheckNewMessages();
            // Not in the close button: a notice can change the screen too.
            if (contextActivated) Events<GlobalUIEvents>().SetContextHelpButtonInterfaceActive?.Invoke(true);
            contextActivated = false;
            return;
        }
        if (_currentPanel is null)
        {
            Events<RoomEvents>().SwitchPanel(_initialPanel);
            _currentPanel = _initialPanel;
        }
        contextActivated = true;
        _publicChatPanel.Setup(true);
        _technicalSupportPanel.Setup();
        SetupSchoolChat();
        StartRoutine(FocusMessage());
    }

    void OnWindowPanelSwitched(string category, string name)
    {
        var school = PanelSwitching.PanelOf(Terms.Screens.ChatScreen_SchoolChatTab);
        if (category != school.Category) return;
        schoolChatActivated = name == school.Name;
        CheckNewMessages();
        if (contextActivated) StartRoutine(FocusMessage());
    }

    /// <summary>Lets the player type at once, as soon as nothing covers the open tab.</summary>
    IEnumerator<Wait> FocusMessage()
    {
        yield return Wait.Frame;
        if (Owner.All<InputField>().Find(static input => input.Owner.IsShown) is not { } input) yield break;
        yield return Wait.Until(() => input.Owner.IsInFront || !input.Owner.IsShown);
        if (input.Owner.IsShown) input.Focus();
    }

    void OnSchoolMember(bool member, long schoolId)
    {
        schoolMember = member;
        if (!member)
        {
            ChatNotificationPrefs.LastSeenSchoolChat = DateTime.MaxValue;
            ChatNotificationPrefs.LastReceivedSchoolMessage = DateTime.MinValue;
        }
        SetupSchoolChat();
    }

    void SetupSchoolChat()
    {
        if (!schoolMember)
        {
            Chat.NewSchoolChatMessagesAvailable?.Invoke(false);
            if (_currentPanel is not null) Events<RoomEvents>().SwitchPanel(_initialPanel);
            _currentPanel = null;
        }
        _schoolTabSwitchButton.Active = schoolMember;
        _schoolChatPanel.Setup(schoolMember);
        CheckNewMessages();
    }

    void CheckNewMessages()
    {
        if (Account is null) return;
        var isInView = contextActivated && schoolChatActivated;
        var received = ChatNotificationPrefs.LastReceivedSchoolMessage;
        var isFresh = schoolMember && ChatNotificationPrefs.LastSeenSchoolChat < received;
        if (schoolMember && isInView) ChatNotificationPrefs.LastSeenSchoolChat = Later(Scene.Clock.UtcNow, received);
        Chat.NewSchoolChatMessagesAvailable?.Invoke(isFresh && !isInView);
    }

    /// <summary>The messages carry the server's time, which may be ahead of this device's.</summary>
    static DateTime Later(DateTime one, DateTime other) => one > other ? one : other;
}
