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
    protected abstract EventHandler CreateEventHandler(TEventDescriptor descriptor);

    protected void SubscribeToEvents(IReadOnlyList<TEventDescriptor> descriptors)
    {
        using var realms = new EventRealmsList(descriptors.Select(descriptor => descriptor.eventRealm));
        foreach (var descriptor in descriptors) SubscribeToEvent(realms.EventRealms.GetValueOrDefault(descriptor.eventRealm), descriptor);
    }

    protected void SubscribeToEvent(EventRealm? eventRealmType, TEventDescriptor descriptor)
    {
        if (eventRealmType is null) Debug.LogError(this, $"No type {descriptor.eventRealm} found");
        else if (eventRealmType(descriptor.eventName) is { } found) found.AddHandler(CreateEventHandler(descriptor).RunHandler);
        else Debug.LogError(this, $"No event {descriptor.eventRealm}.{descriptor.eventName} found");
    }

    /// <summary>The reaction to one event.</summary>
    protected abstract class EventHandler
    {
        /// <summary>The entry point for events with any number of arguments; the generated subscription drops them.</summary>
        public void RunHandler() => HandleEvent();

        protected abstract void HandleEvent();
    }

    /// <summary>Finds event groups by their class names. An unknown name gets no entry.</summary>
    protected sealed class EventRealmsList : IDisposable
    {
        readonly Dictionary<string, EventRealm> eventRealms = [];

        public EventRealmsList(IEnumerable<string> eventRealmNames)
        {
            foreach (var name in eventRealmNames)
                if (Registry.FindEventGroup(name) is { } realm) eventRealms[name] = realm;
        }

        public IReadOnlyDictionary<string, EventRealm> EventRealms => eventRealms;

        public void Dispose() => eventRealms.Clear();
    }
}
