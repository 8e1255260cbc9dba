namespace Game;

/// <summary>Shows queued messages one at a time, each until the player confirms it.</summary>
public sealed class GeneralMessageDialog : GameComponent
{
    readonly List<MessageQueueItem> messageQueue = [];

    /// <summary>The message on the screen; null when all have been confirmed.</summary>
    Term? shown;

    public required UIGenericDataControlBlock messageControlBlock { get; init; }
    public required Button okButton { get; init; }

    WindowElement messageDialog => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        Events<GlobalUIEvents>().OpenGeneralMessageDialog += OnOpenGeneralMessageDialog;
        Events<GlobalUIEvents>().WithdrawMessage += OnWithdrawMessage;
    }

    void OnOpenGeneralMessageDialog(Term message, UIFormatControl? control, Action? action)
    {
        if (shown is null) ShowDialog(message, control, action);
        else messageQueue.Add(new(message, control, action));
    }

    void OnWithdrawMessage(Term message)
    {
        messageQueue.RemoveAll(waiting => waiting.message == message);
        if (shown != message) return;
        messageDialog.Hide();
        ShowNext();
    }

    void ShowDialog(Term message, UIFormatControl? control, Action? action)
    {
        shown = message;
        messageControlBlock.Setup(message, control);
        okButton.Click.RemoveAllListeners();
        okButton.Click.AddListener(() => ProcessNextMessage(action));
        messageDialog.Show();
    }

    void ProcessNextMessage(Action? currentAction)
    {
        Events<SFXSplitterEvents>().UIElementClosed?.Invoke();
        try
        {
            currentAction?.Invoke();
        }
        finally // show the queued messages even if the action throws
        {
            ShowNext();
        }
    }

    void ShowNext()
    {
        shown = null;
        if (messageQueue is not [var next, ..]) return;
        messageQueue.RemoveAt(0);
        ShowDialog(next.message, next.control, next.action);
    }

    readonly record struct MessageQueueItem(Term message, UIFormatControl? control, Action? action);
}
