namespace Game;

/// <summary>Shows queued messages one at a time, each until the player confirms it.</summary>
public sealed class GeneralMessageDialog : GameComponent
{
    readonly Queue<MessageQueueItem> messageQueue = new();
    bool awaitsConfirmation;

    public required UIGenericDataControlBlock messageControlBlock { get; init; }
    public required Button okButton { get; init; }

    WindowElement messageDialog => field ??= Owner.Get<WindowElement>();

    protected override void Created() => Events<GlobalUIEvents>().OpenGeneralMessageDialog += OnOpenGeneralMessageDialog;

    void OnOpenGeneralMessageDialog(Term message, UIFormatControl? control, Action? action)
    {
        if (awaitsConfirmation) messageQueue.Enqueue(new(message, control, action));
        else ShowDialog(message, control, action);
    }

    void ShowDialog(Term message, UIFormatControl? control, Action? action)
    {
        awaitsConfirmation = true;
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
            awaitsConfirmation = false;
            if (messageQueue.TryDequeue(out var next)) ShowDialog(next.message, next.control, next.action);
        }
    }

    readonly record struct MessageQueueItem(Term message, UIFormatControl? control, Action? action);
}
