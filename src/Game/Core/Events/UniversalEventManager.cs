namespace Game;

/// <summary>Marks an event group: a class whose public fields are events.</summary>
public interface IEventProvider;

/// <summary>Holds the single instance of each event group, created on first request.</summary>
public sealed class UniversalEventManager
{
    readonly Dictionary<Type, IEventProvider> eventHub = [];
    readonly Lock gate = new();

    /// <summary>Registers an existing instance. If its type is already registered, logs an error and keeps the first.</summary>
    public void Add(IEventProvider eventProvider)
    {
        var type = eventProvider.GetType();
        lock (gate)
            if (eventHub.TryAdd(type, eventProvider)) return;
        Debug.LogError(this, $"Event provider of type {type.Name} is already registered");
    }

    public void Remove(IEventProvider eventProvider)
    {
        lock (gate) eventHub.Remove(eventProvider.GetType());
    }

    public T Get<T>() where T : class, IEventProvider, new()
    {
        lock (gate)
        {
            if (eventHub.TryGetValue(typeof(T), out var group)) return (T)group;
            var created = new T();
            eventHub.Add(typeof(T), created);
            return created;
        }
    }
}

public sealed class UniversalEventManagerComponent : ServiceProvider<UniversalEventManager>
{
    protected override UniversalEventManager CreateService(IServiceLocator locator) => new();
}
