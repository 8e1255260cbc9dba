namespace Game;

/// <summary>The first steps, which are played without the server.</summary>
public sealed class TutorialEvents : IEventProvider
{
    /// <summary>The phase before and the one that has begun.</summary>
    public EVEvent<int, int>? PhaseSwitched;

    /// <summary>Begins or goes on for the player with this id.</summary>
    public EVEvent<long>? StartTutorial;

    /// <summary>The last phase is over, or the player skips the rest.</summary>
    public EVEvent? TutorialFinished;

    /// <summary>Back to the first phase.</summary>
    public EVEvent? ResetTutorial;

    /// <summary>Somebody has found a player who has not finished them.</summary>
    public EVEvent? SwitchToTutorial;

    /// <summary>False for as long as they last.</summary>
    public EVEvent<bool>? SetTutorialElementsActive;
}
