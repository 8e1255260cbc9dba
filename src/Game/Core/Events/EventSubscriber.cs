namespace Game;

/// <summary>Identifies an event in a settings file. Subclasses add the reaction to the event.</summary>
public record EventDescriptor
{
    /// <summary>The class name of the event group.</summary>
    public string eventRealm { get; init; } = "";
    public string eventName { get; init; } = "";
}

/// <summary>Subscribes to events by name, ignoring their arguments. An unknown name is logged and skipped.</summary>
public abstract class EventSubscriber<TEventDescriptor> : GameComponent where TEventDescriptor : EventDescriptor
{
    /// <summary>Returns the handler that runs whenever the described event is raised.</summary>
    protected abstract Action CreateEventHandler(TEventDescriptor descriptor);

    protected void SubscribeToEvent(TEventDescriptor descriptor)
    {
        if (Registry.FindEventGroup(descriptor.eventRealm) is not { } group) LogUnknownEvent($"No type {descriptor.eventRealm} found");
        else if (group(descriptor.eventName) is not { } found) LogUnknownEvent($"No event {descriptor.eventRealm}.{descriptor.eventName} found");
        else found.AddHandler(CreateEventHandler(descriptor));
    }

    protected virtual void LogUnknownEvent(string line) => Log.Error($"[{GetType().Name}.{nameof(SubscribeToEvent)}] {line}");
}
