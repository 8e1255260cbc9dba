namespace Game;

/// <summary>A help topic: messages that explain one screen or window, one after another.</summary>
/// <param name="createContextChecks">Tell where the player must be. They follow the game from their creation.</param>
public abstract class ContextHelpGroup(Func<TutorialContextCheck[]> createContextChecks) : GameComponent
{
    ContextHelp contextHelp = null!;
    int currentMessageIndex;
    bool activated;

    protected TutorialContextCheck[] tutorialContextChecks { get; private set; } = [];

    /// <summary>In the order in which they are shown.</summary>
    public required IReadOnlyList<MessagePhase> messages { get; init; }

    public void Register(ContextHelp help) => contextHelp = help;

    protected bool IsSpeaking => activated;

    /// <summary>Ends the topic without a further message.</summary>
    protected void Stop()
    {
        if (!activated) return;
        StopRoutines();
        activated = contextHelp.Activated = false;
    }

    /// <summary>Ends the topic before it is read.</summary>
    public virtual void BreakOff() => Stop();

    protected override void Created()
    {
        Events<GlobalUIEvents>().ContextHelpButtonPressed += OnContextHelpButtonPressed;
        Events<TutorialEvents>().MessageForth += OnMessageForth;
        tutorialContextChecks = createContextChecks();
    }

    /// <summary>Whether this is what the player is looking at.</summary>
    protected virtual bool CheckContexts() => Array.TrueForAll(tutorialContextChecks, static check => check.ContextActive);

    protected virtual void OnContextHelpButtonPressed() => TryStart();

    /// <summary>Runs when the player has acknowledged the last message.</summary>
    protected virtual void OnRead() { }

    /// <returns>Whether the topic fits, and no other is being shown.</returns>
    protected bool TryStart()
    {
        var contexts = string.Join(",", tutorialContextChecks.Select(static check => $"{check.GetType().Name}={check.ContextActive}"));
        Debug.Log(this, $"Activated={activated}, contexts=({contexts})", nameof(OnContextHelpButtonPressed));
        if (contextHelp.Activated || messages.Count == 0 || !CheckContexts()) return false;
        currentMessageIndex = 0;
        activated = contextHelp.Activated = true;
        StartRoutine(ShowCurrentMessage());
        return true;
    }

    void OnMessageForth(int phaseId)
    {
        if (!activated) return;
        if (++currentMessageIndex < messages.Count)
        {
            StartRoutine(ShowCurrentMessage());
            return;
        }
        Debug.Log(this, "Stop");
        Stop();
        OnRead();
    }

    /// <summary>Waits for a frame, because the press that acknowledges a message also hides the dialog.</summary>
    IEnumerator<Wait> ShowCurrentMessage()
    {
        yield return Wait.Frame;
        Debug.Log(this, $"ShowMessage {currentMessageIndex}");
        var message = messages[currentMessageIndex];
        Events<TutorialEvents>().ShowMessage?.Invoke(message.messageId, message.messageKey, TutorialMessageType.Forth, message.messagePosition);
    }

    /// <param name="messageKey">The text's name among those of the tutorial.</param>
    /// <param name="messageId">The arrows with this id point at the subject; 0 has none.</param>
    public sealed record MessagePhase(
        string messageKey, TutorialMessagePosition messagePosition = TutorialMessagePosition.Bottom, int messageId = 0);
}
