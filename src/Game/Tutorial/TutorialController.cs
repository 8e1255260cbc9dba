namespace Game;

public interface ITutorialController
{
    /// <summary>Shows or hides all controls that the tutorial introduces one by one.</summary>
    void SetAllActivators(bool on);
}

/// <summary>Runs the tutorial's phases, which lie on the same object or below it, and remembers the current one between sessions.</summary>
public sealed class TutorialController : GameComponent, ITutorialController
{
    /// <summary>No phase has this id. While it is stored, the server has yet to hear that the player is through.</summary>
    public const int AfterLastPhase = -1;

    const string phaseKey = "UserTutorialPhase";

    readonly List<ITutorialPhaseHandler> phaseHandlers = [];
    int currentPhaseId;
    bool isRunning;

    public int startPhaseId { get; init; } = 1;

    /// <summary>For developers: starts each tutorial from its first phase.</summary>
    public bool resetTutorial { get; init; }

    static TutorialEvents Tutorial => Events<TutorialEvents>();
    static Preferences Store => Service<Preferences>();

    protected override void Created()
    {
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        Tutorial.StartTutorial += OnStartTutorial;
        Tutorial.SwitchPhase += OnSwitchPhase;
        Tutorial.ResetTutorial += ResetCurrentPhase;
        Tutorial.MessageStop += OnMessageStop;
        phaseHandlers.AddRange(Owner.All<ITutorialPhaseHandler>());
        foreach (var phase in phaseHandlers) phase.Register(this);
    }

    public void SetAllActivators(bool on)
    {
        foreach (var control in TutorialControls.All) control(on);
    }

    void OnStartTutorial(long userId)
    {
        Debug.Log(this, "Starting tutorial");
        if (resetTutorial) Tutorial.ResetTutorial?.Invoke();
        else currentPhaseId = Store.GetInt(phaseKey, startPhaseId);
        isRunning = true;
        foreach (var phase in phaseHandlers) phase.ResetStatus();
        var first = currentPhaseId;
        Tutorial.SwitchPhase?.Invoke(0, first);
        Tutorial.PhaseSwitched?.Invoke(0, first);
    }

    /// <summary>The phase starts in the next frame, when everybody has heard of the switch.</summary>
    void OnSwitchPhase(int left, int next)
    {
        SaveCurrentPhase(next);
        StopRoutines();
        StartRoutine(CheckTutorial());
    }

    IEnumerator<Wait> CheckTutorial()
    {
        yield return Wait.Frame;
        if (phaseHandlers.Find(phase => phase.Id == currentPhaseId) is not { } current)
        {
            Finish();
            yield break;
        }
        Debug.Log(this, $"Starting phase {currentPhaseId}");
        current.StartPhase();
    }

    /// <summary>Skips the rest. The next login doesn't replay it, even if the server cannot be told now.</summary>
    void OnMessageStop(int phaseId)
    {
        if (!isRunning) return;
        StopRoutines();
        foreach (var phase in phaseHandlers) phase.FinishPhase(false);
        SaveCurrentPhase(AfterLastPhase);
        Finish();
    }

    void Finish()
    {
        isRunning = false;
        Tutorial.TutorialFinished?.Invoke();
    }

    /// <summary>A logout must leave nothing locked for the next player.</summary>
    void OnAccountDataUnavailable()
    {
        if (isRunning)
        {
            isRunning = false;
            StopRoutines();
            foreach (var phase in phaseHandlers) phase.ResetStatus();
            Tutorial.HideMessage?.Invoke();
        }
        SetAllActivators(true);
    }

    void SaveCurrentPhase(int phase)
    {
        currentPhaseId = phase;
        Store.SetInt(phaseKey, phase);
        Store.Save();
    }

    void ResetCurrentPhase()
    {
        Store.Delete(phaseKey);
        Store.Save();
        currentPhaseId = startPhaseId;
    }
}
