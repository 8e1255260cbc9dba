using System.Collections.Concurrent;

namespace Game;

public interface IServiceLocator
{
    /// <summary>The service registered under this type, or null.</summary>
    T Get<T>() where T : class;

    /// <summary>The first registration of a type wins.</summary>
    void Add<T>(T provider) where T : class;
}

/// <summary>The service locator, and the only global object of the game. Any thread may ask it, as the log does.</summary>
public sealed class EVGlobal : Component, IServiceLocator
{
    readonly ConcurrentDictionary<Type, object> providers = [];

    /// <summary>Null until the game has been built; callers may take it for granted.</summary>
    public static EVGlobal Instance { get; private set; } = null!;

    /// <summary>False until every provider has registered its service.</summary>
    public bool Initialized { get; private set; }

    /// <summary>An event group, for those who are no <see cref="GameComponent"/>.</summary>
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
