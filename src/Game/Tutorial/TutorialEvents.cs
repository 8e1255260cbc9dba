namespace Game;

/// <summary>Events of the tutorial, which runs without the server, and of the message dialog that it shares with the context help.</summary>
public sealed class TutorialEvents : IEventProvider
{
    /// <summary>Changes the phase. The arguments are the previous and the new phase; <see cref="PhaseSwitched"/> follows with the same.</summary>
    public EVEvent<int, int>? SwitchPhase;

    /// <summary>The phase changed. The arguments are the previous and the new phase.</summary>
    public EVEvent<int, int>? PhaseSwitched;

    /// <summary>Shows the text with this key in the message dialog. Its buttons answer with the id.</summary>
    public EVEvent<int, string, TutorialMessageType, TutorialMessagePosition>? ShowMessage;

    /// <summary>Hides the message dialog and all arrows.</summary>
    public EVEvent? HideMessage;

    /// <summary>Hides the arrows alone.</summary>
    public EVEvent? HideMarkers;

    /// <summary>The player acknowledged the message with this id.</summary>
    public EVEvent<int>? MessageForth;

    /// <summary>The player confirmed to skip the whole tutorial, at the message with this id.</summary>
    public EVEvent<int>? MessageStop;

    /// <summary>Starts or resumes the tutorial for the user with this id.</summary>
    public EVEvent<long>? StartTutorial;

    /// <summary>The player completed the last phase or skipped the rest.</summary>
    public EVEvent? TutorialFinished;

    /// <summary>Resets the tutorial to its first phase.</summary>
    public EVEvent? ResetTutorial;

    /// <summary>Switches to the tutorial, for a player who has not finished it.</summary>
    public EVEvent? SwitchToTutorial;

    /// <summary>Queues a push that the tutorial imitates: its name and arguments. May be raised on any thread.</summary>
    public EVEvent<string, object[]>? AddNotifier;

    /// <summary>Queues a pause in seconds between imitated pushes. May be raised on any thread.</summary>
    public EVEvent<float>? AddDelay;

    /// <summary>Hides (false) the controls that are unavailable during the tutorial, or shows them again (true).</summary>
    public EVEvent<bool>? SetTutorialElementsActive;
}

/// <summary>Which buttons a message has.</summary>
public enum TutorialMessageType { Silent, Forth, ForthAndStop }

public enum TutorialMessagePosition { Top, Bottom, TopMirror, BottomMirror, Center }
