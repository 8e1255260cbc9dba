namespace Game;

/// <summary>Handles clicks of the button on the same object, replacing the listeners added before.</summary>
public abstract class UIButtonActor : GameComponent
{
    protected Button button = null!;

    protected override void Created()
    {
        button = Owner.Get<Button>();
        button.Click.RemoveAllListeners();
        button.Click.AddListener(OnClick);
    }

    protected abstract void OnClick();
}

/// <summary>
/// A button that raises an event:
/// <c>public sealed class MissionButton() : EventButton&lt;MissionWindowEvents&gt;(mission => mission.OpenMissionWindow?.Invoke());</c>
/// </summary>
public abstract class EventButton<TEvents>(Action<TEvents> raise) : UIButtonActor where TEvents : class, IEventProvider, new()
{
    protected override void OnClick() => raise(Events<TEvents>());
}

/// <summary>
/// A button that leads to another screen:
/// <c>public sealed class WorldTreeButton() : ContextButton&lt;WorldTreeGameContext&gt;;</c>
/// </summary>
public abstract class ContextButton<TContext> : UIButtonActor where TContext : GameContext
{
    protected override void OnClick() => Events<GameContextEvents>().ActivateGameContext?.Invoke(typeof(TContext).Name, 0);
}

/// <summary>A button that leaves its screen for another one, with the sound of closing.</summary>
public abstract class BackButton<TContext> : ContextButton<TContext>, IQuickTarget where TContext : GameContext
{
    protected override void OnClick()
    {
        base.OnClick();
        Events<SFXSplitterEvents>().UIElementClosed?.Invoke();
    }
}
