namespace Game;

/// <summary>Tracks whether the player is on a particular screen or window, with callbacks for entering and leaving.</summary>
public class TutorialContextCheck
{
    Action<TutorialContextCheck>? activateAction;
    Action<TutorialContextCheck>? deactivateAction;

    public bool ContextActive { get; set; }

    protected static UniversalEventManager EventManager => EVGlobal.Instance.Get<UniversalEventManager>();
    protected static ILocalHub LocalHub => EVGlobal.Instance.Get<ILocalHub>();

    public TutorialContextCheck OnActivate(Action<TutorialContextCheck>? callback)
    {
        activateAction = callback;
        return this;
    }

    public TutorialContextCheck OnDeactivate(Action<TutorialContextCheck>? callback)
    {
        deactivateAction = callback;
        return this;
    }

    public void Activate()
    {
        ContextActive = true;
        activateAction?.Invoke(this);
    }

    /// <summary>Runs the deactivation callback even if the check was already inactive.</summary>
    public void Deactivate()
    {
        ContextActive = false;
        deactivateAction?.Invoke(this);
    }
}

/// <summary>Tracks whether a screen is active. A new check is inactive until the next screen switch.</summary>
public class GameContextCheck<TContext> : TutorialContextCheck where TContext : GameContext
{
    public GameContextCheck() => EventManager.Get<GameContextEvents>().GameContextActivated += OnGameContextActivated;

    void OnGameContextActivated(string name, long arg)
    {
        if (name == typeof(TContext).Name) Activate();
        else Deactivate();
    }
}

/// <summary>
/// Tracks whether a window is open: <c>public sealed class MissionWindowContextCheck() : WindowContextCheck&lt;MissionWindowEvents&gt;(
/// (mission, open) => mission.OpenMissionWindow += open, (mission, close) => mission.CloseMissionWindow += close);</c>
/// </summary>
public abstract class WindowContextCheck<TEvents> : TutorialContextCheck where TEvents : class, IEventProvider, new()
{
    protected WindowContextCheck(Action<TEvents, EVEvent> activateOn, Action<TEvents, EVEvent> deactivateOn)
    {
        activateOn(EventManager.Get<TEvents>(), Activate);
        deactivateOn(EventManager.Get<TEvents>(), Deactivate);
    }
}
