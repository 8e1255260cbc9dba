namespace Game;

/// <summary>Keeps one pool for each exact class of object, created on first use.</summary>
public class ObjectPoolFactory
{
    readonly Dictionary<Type, object> pools = [];

    /// <exception cref="InvalidOperationException">The class has neither a template nor a creator.</exception>
    public GenericObjectPool<T> GetPool<T>() where T : PoolObjectTemplate
    {
        if (!pools.TryGetValue(typeof(T), out var pool))
            pools[typeof(T)] = pool = CreatePoolOfType(typeof(T))
                ?? throw new InvalidOperationException($"No pool of {typeof(T).Name} creators available");
        return (GenericObjectPool<T>)pool;
    }

    public T GetObject<T>(params object[] args) where T : PoolObjectTemplate => GetPool<T>().GetObject(args);

    /// <summary>Ignores null and destroyed objects.</summary>
    public void PutObject<T>(T? item) where T : PoolObjectTemplate
    {
        if (item.IsAlive()) GetPool<T>().PutObject(item);
    }

    protected virtual object? CreatePoolOfType(Type type) => null;
}

/// <summary>The pool service. The first creator or template registered for a class stays.</summary>
public sealed class UniversalObjectPool(UniversalObjectPoolCreatorComponent templates) : ObjectPoolFactory
{
    Dictionary<Type, IPoolCreator> Creators { get; } = [];

    /// <summary>Registers how to build objects of a class.</summary>
    public void AddTemplate<T>(Func<SceneObject> build) where T : PoolObjectTemplate
    {
        if (Creators.TryAdd(typeof(T), templates)) templates.Add<T>(build);
    }

    public void AddPoolCreator(IPoolCreator? creator)
    {
        if (creator is null) return;
        foreach (var type in creator.SupportedTypes) Creators.TryAdd(type, creator);
    }

    protected override object? CreatePoolOfType(Type type) => Creators.GetValueOrDefault(type)?.CreatePoolOfType(type);
}

/// <summary>Builds the pool service from the creators on its object and from the templates of all features.</summary>
public sealed class UniversalObjectPoolComponent : ServiceProvider<UniversalObjectPool>
{
    protected override UniversalObjectPool CreateService(IServiceLocator locator)
    {
        _ = Owner[new UniversalObjectPoolCreatorComponent().As(out var templates)];
        var pool = new UniversalObjectPool(templates);
        foreach (var creator in Owner.Components.OfType<IPoolCreator>())
        {
            creator.Initialize();
            pool.AddPoolCreator(creator);
        }
        foreach (var feature in Features.All) feature.AddTemplates(pool);
        return pool;
    }
}
