namespace Game;

/// <summary>Events of the tutorial, which runs without the server.</summary>
public sealed class TutorialEvents : IEventProvider
{
    /// <summary>Changes the phase. The arguments are the previous and the new phase; <see cref="PhaseSwitched"/> follows with the same.</summary>
    public EVEvent<int, int>? SwitchPhase;

    /// <summary>The phase changed. The arguments are the previous and the new phase.</summary>
    public EVEvent<int, int>? PhaseSwitched;

    /// <summary>Starts or resumes the tutorial for the user with this id.</summary>
    public EVEvent<long>? StartTutorial;

    /// <summary>The player completed the last phase or skipped the rest.</summary>
    public EVEvent? TutorialFinished;

    /// <summary>Resets the tutorial to its first phase.</summary>
    public EVEvent? ResetTutorial;

    /// <summary>Switches to the tutorial, for a player who has not finished it.</summary>
    public EVEvent? SwitchToTutorial;

    /// <summary>Hides (false) the controls that are unavailable during the tutorial, or shows them again (true).</summary>
    public EVEvent<bool>? SetTutorialElementsActive;
}
