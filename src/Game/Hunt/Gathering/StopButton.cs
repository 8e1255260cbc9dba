namespace Game;

/// <summary>A button that raises its event when the pointer goes down: by the click, what the player aims at has moved on.</summary>
public abstract class StopButton<TEvents>(Action<TEvents> raise) : UIButtonActor, IEnableStep, IPressTarget
    where TEvents : class, IEventProvider, new()
{
    /// <summary>Seconds. The second press of a double click on the start button, which was in the same place, does not count.</summary>
    public const double DoubleClickTime = 0.25;

    double shownAt;

    void IEnableStep.EnableStep() => shownAt = Scene.Clock.RealTime;

    void IPressTarget.Pressed(PointerEvent pointer)
    {
        if (Scene.Clock.RealTime - shownAt >= DoubleClickTime) raise(Events<TEvents>());
    }

    void IPressTarget.Released(PointerEvent pointer) { }

    protected override void OnClick() { }
}
