namespace Game;

/// <summary>Names an event in a settings file. What is to happen then stands in a subclass.</summary>
public record EventDescriptor
{
    /// <summary>The class name of the event group.</summary>
    public string eventRealm { get; init; } = "";
    public string eventName { get; init; } = "";
}

/// <summary>Hears events that settings name, whatever their arguments. A name that does not exist is reported and left out.</summary>
public abstract class EventSubscriber<TEventDescriptor> : GameComponent where TEventDescriptor : EventDescriptor
{
    /// <summary>What happens each time that the event is raised.</summary>
    protected abstract Action CreateEventHandler(TEventDescriptor descriptor);

    protected void SubscribeToEvent(TEventDescriptor descriptor)
    {
        if (Registry.FindEventGroup(descriptor.eventRealm) is not { } group) Report($"No type {descriptor.eventRealm} found");
        else if (group(descriptor.eventName) is not { } found) Report($"No event {descriptor.eventRealm}.{descriptor.eventName} found");
        else found.AddHandler(CreateEventHandler(descriptor));
    }

    protected virtual void Report(string line) => Log.Error($"[{GetType().Name}.{nameof(SubscribeToEvent)}] {line}");
}
