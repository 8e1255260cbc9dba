namespace Game;

/// <summary>Shows and hides the badge it is attached to, such as the dot on a button that marks something new.</summary>
public abstract class Notifier : GameComponent
{
    protected override void Created() => EventsSubscription();

    protected abstract void EventsSubscription();

    protected void SetNotifierActive(bool active) => Owner.Active = active;

    protected void DeactivateNotifier() => SetNotifierActive(false);
}

/// <summary>
/// Shows or hides a badge according to an event's argument:
/// <c>public sealed class MissionNotifier() : EventNotifier&lt;MissionEvents&gt;((mission, show) => mission.SetMissionNotifier += show);</c>
/// </summary>
public abstract class EventNotifier<TEvents>(Action<TEvents, EVEvent<bool>> follow) : Notifier
    where TEvents : class, IEventProvider, new()
{
    protected override void EventsSubscription() => follow(Events<TEvents>(), SetNotifierActive);
}
