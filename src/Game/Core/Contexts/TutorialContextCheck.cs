namespace Game;

/// <summary>Knows whether the player is at one certain place, and tells when he comes and goes.</summary>
public class TutorialContextCheck
{
    Action<TutorialContextCheck>? activateAction;
    Action<TutorialContextCheck>? deactivateAction;

    public bool ContextActive { get; set; }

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

    /// <summary>Tells so each time that the player is elsewhere, also when he was not here before.</summary>
    public void Deactivate()
    {
        ContextActive = false;
        deactivateAction?.Invoke(this);
    }
}

/// <summary>The place is a screen. A check learns of it with the next switch.</summary>
public class GameContextCheck<TContext> : TutorialContextCheck where TContext : GameContext
{
    public GameContextCheck() => EVGlobal.Events<GameContextEvents>().GameContextActivated += (name, _) =>
    {
        if (name == typeof(TContext).Name) Activate();
        else Deactivate();
    };
}

/// <summary>
/// The place is a window:
/// <c>public sealed class MissionWindowContextCheck() : WindowContextCheck&lt;MissionWindowEvents&gt;(
/// (mission, open) => mission.OpenMissionWindow += open, (mission, close) => mission.CloseMissionWindow += close);</c>
/// </summary>
public abstract class WindowContextCheck<TEvents> : TutorialContextCheck where TEvents : class, IEventProvider, new()
{
    protected WindowContextCheck(Action<TEvents, EVEvent> activateOn, Action<TEvents, EVEvent> deactivateOn)
    {
        activateOn(EVGlobal.Events<TEvents>(), Activate);
        deactivateOn(EVGlobal.Events<TEvents>(), Deactivate);
    }
}
