namespace Game;

/// <summary>A button that raises its event when the pointer goes down: by the click, what the player aims at has moved on.</summary>
public abstract class StopButton<TEvents>(Action<TEvents> raise) : UIButtonActor, IPressTarget, IQuickTarget
    where TEvents : class, IEventProvider, new()
{
    void IPressTarget.Pressed(PointerEvent pointer) => raise(Events<TEvents>());
    void IPressTarget.Released(PointerEvent pointer) { }

    protected override void OnClick() { }
}
