namespace Game;

/// <summary>Stands on a badge that marks something new, such as the dot on a button, and lets it come and go.</summary>
public abstract class Notifier : GameComponent
{
    protected override void Created() => EventsSubscription();

    protected abstract void EventsSubscription();

    protected void SetNotifierActive(bool active) => Owner.Active = active;

    protected void DeactivateNotifier() => SetNotifierActive(false);
}

/// <summary>
/// A badge that comes and goes as an event tells it:
/// <c>public sealed class MissionNotifier() : EventNotifier&lt;MissionEvents&gt;((mission, show) => mission.SetMissionNotifier += show);</c>
/// </summary>
public abstract class EventNotifier<TEvents>(Action<TEvents, EVEvent<bool>> follow) : Notifier
    where TEvents : class, IEventProvider, new()
{
    protected override void EventsSubscription() => follow(Events<TEvents>(), SetNotifierActive);
}
