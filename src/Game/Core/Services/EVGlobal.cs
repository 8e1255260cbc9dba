using System.Collections.Concurrent;

namespace Game;

public interface IServiceLocator
{
    /// <summary>The service registered under this type, or null.</summary>
    T Get<T>() where T : class;

    /// <summary>Registers a service. If the type is already registered, the first registration stays.</summary>
    void Add<T>(T provider) where T : class;
}

/// <summary>The service locator, and the game's only global object. Thread-safe, because logging uses it from any thread.</summary>
public sealed class EVGlobal : Component, IServiceLocator
{
    readonly ConcurrentDictionary<Type, object> providers = [];

    /// <summary>Null only before the game's scene is built, so callers need no null check.</summary>
    public static EVGlobal Instance { get; private set; } = null!;

    /// <summary>False until every provider has registered its service.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Returns an event group, for code outside a <see cref="GameComponent"/>.</summary>
    public static T Events<T>() where T : class, IEventProvider, new() => Instance.Get<UniversalEventManager>().Get<T>();

    public T Get<T>() where T : class => (T)providers.GetValueOrDefault(typeof(T))!;

    public void Add<T>(T provider) where T : class => providers.TryAdd(typeof(T), provider);

    protected override void Created()
    {
        if (Instance.IsAlive())
        {
            Owner.Destroy();
            return;
        }
        Instance = this;
        foreach (var provider in Owner.Components.OfType<ServiceProvider>().ToList()) provider.RegisterService(this);
        Initialized = true;
    }
}
