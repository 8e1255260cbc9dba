namespace Game;

/// <summary>
/// Disables the button on its object for a while after each event, whoever has raised it:
/// <c>public sealed class RefreshPause() : ButtonPause&lt;RoomEvents&gt;((room, pause) => room.Refresh += pause);</c>
/// </summary>
public abstract class ButtonPause<TEvents>(Action<TEvents, EVEvent> pauseOn) : GameComponent where TEvents : class, IEventProvider, new()
{
    Routine? pause;

    /// <summary>In seconds.</summary>
    public float disablePeriod { get; init; } = 10;

    Button button => field ??= Owner.Get<Button>();

    protected override void Created() => pauseOn(Events<TEvents>(), () =>
    {
        if (pause is not { IsRunning: true }) pause = StartRoutine(Pause());
    });

    IEnumerator<Wait> Pause()
    {
        button.Interactable = false;
        yield return Wait.Seconds(disablePeriod);
        button.Interactable = true;
    }
}
