namespace Game;

public enum TutorialPhaseStatus { Inactive, Triggered, Active, Finished }

/// <summary>A phase of the tutorial, as <see cref="TutorialController"/> runs it.</summary>
public interface ITutorialPhaseHandler
{
    int Id { get; }
    void Register(ITutorialController controller);
    void ResetStatus();
    void StartPhase();

    /// <param name="notifySwitch">Whether the next phase follows.</param>
    void FinishPhase(bool notifySwitch);
}

/// <summary>
/// Leaves only those controls on that the player needs now, shows a message, and ends when all conditions are met. The first condition is the
/// press that acknowledges the message.
/// </summary>
/// <param name="nextId">The phase that follows, or <see cref="TutorialController.AfterLastPhase"/>.</param>
/// <param name="conditions">The number of conditions, including the first.</param>
public abstract class TutorialPhaseBase(int id, int nextId, int conditions) : GameComponent, ITutorialPhaseHandler
{
    ITutorialController tutorialController = null!;
    TutorialPhaseStatus status;

    /// <summary>The message's name among the tutorial's texts.</summary>
    public string dragonMessageKey { get; init; } = $"phase.{id}";
    public TutorialMessageType messageType { get; init; } = TutorialMessageType.ForthAndStop;
    public TutorialMessagePosition messagePosition { get; init; } = TutorialMessagePosition.Bottom;

    public int Id => id;
    public int NextId => nextId;
    public bool[] ConditionFlags { get; } = new bool[conditions];

    protected bool Active => status == TutorialPhaseStatus.Active;
    protected TutorialPhaseSettings? phaseSettings => SettingsOf(id);

    bool AllConditionsMet => ConditionFlags.All(static met => met);
    string Conditions => string.Join(",", ConditionFlags);

    public virtual void Register(ITutorialController controller)
    {
        tutorialController = controller;
        Events<TutorialEvents>().MessageForth += OnMessageForth;
    }

    /// <summary>Also ends the phase if it is running, as at a logout.</summary>
    public virtual void ResetStatus()
    {
        if (Active) SetFinishContext();
        status = TutorialPhaseStatus.Inactive;
        Array.Clear(ConditionFlags);
        SkipButtonsIfSilent();
        Debug.Log(this, $"Status={status}, conditions={Conditions}");
    }

    public virtual void StartPhase()
    {
        Debug.Log(this, $"Start phase {id}");
        status = TutorialPhaseStatus.Active;
        DisableEverything();
        SetStartContext();
        StartRoutine(SetDelayedContext());
        Events<TutorialEvents>().ShowMessage?.Invoke(id, dragonMessageKey, messageType, messagePosition);
    }

    public virtual void FinishPhase(bool notifySwitch)
    {
        Events<TutorialEvents>().HideMessage?.Invoke();
        SetFinishContext();
        status = TutorialPhaseStatus.Finished;
        if (!notifySwitch) return;
        Events<TutorialEvents>().SwitchPhase?.Invoke(id, nextId);
        Events<TutorialEvents>().PhaseSwitched?.Invoke(id, nextId);
    }

    protected static TutorialPhaseSettings? SettingsOf(int phaseId) => Service<UniversalSOProvider>().Get<GeneralTutorialSettings>()[phaseId];

    /// <summary>Switches the phase's controls on and goes to its screen.</summary>
    protected virtual void SetStartContext() { }

    /// <summary>Runs one frame after the start.</summary>
    protected virtual void SetDelayedStartContext() { }

    /// <summary>Unlocks what <see cref="SetStartContext"/> locked. Also runs when a player skips the tutorial, even if the phase never ran.</summary>
    protected virtual void SetFinishContext() { }

    protected virtual void OnMessageForth(int phaseId)
    {
        if (phaseId == id) Meet(0);
    }

    /// <summary>Marks conditions as met, unless the phase isn't running.</summary>
    protected void Meet(params ReadOnlySpan<int> conditions)
    {
        if (!Active) return;
        foreach (var condition in conditions) ConditionFlags[condition] = true;
        CheckFinish();
    }

    /// <summary>Marks the condition as met when this screen is requested.</summary>
    protected void MeetOnTheWayTo<TContext>(int condition) where TContext : GameContext =>
        Events<GameContextEvents>().ActivateGameContext += (name, _) =>
        {
            if (name == typeof(TContext).Name) Meet(condition);
        };

    protected void CheckFinish()
    {
        if (!Active) return;
        if (!AllConditionsMet)
        {
            Debug.Log(this, $"Phase {id}: not all conditions met: {Conditions}");
            return;
        }
        Debug.Log(this, $"Phase {id} complete, finishing");
        FinishPhase(true);
    }

    protected void DisableEverything() => tutorialController.SetAllActivators(false);
    protected void EnableEverything() => tutorialController.SetAllActivators(true);

    /// <summary>A silent message has no button that could acknowledge it.</summary>
    void SkipButtonsIfSilent()
    {
        if (messageType == TutorialMessageType.Silent && ConditionFlags.Length > 0) ConditionFlags[0] = true;
    }

    IEnumerator<Wait> SetDelayedContext()
    {
        yield return Wait.Frame;
        if (Active) SetDelayedStartContext();
    }
}

/// <summary>A phase that another one follows.</summary>
public abstract class TutorialPhaseGroupBasic(int id, int nextId, int conditions) : TutorialPhaseBase(id, nextId, conditions);
