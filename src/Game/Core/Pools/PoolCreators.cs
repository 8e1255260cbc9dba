namespace Game;

/// <summary>Creates the pools for some classes. A creator is a component on the global object: a feature lists it among its services.</summary>
public interface IPoolCreator
{
    Type[] SupportedTypes { get; }

    /// <summary>Called once, before <see cref="SupportedTypes"/> is first read.</summary>
    void Initialize() { }

    /// <summary>Returns a new <see cref="GenericObjectPool{T}"/> for the class, or null if the class is not supported.</summary>
    object? CreatePoolOfType(Type type);
}

/// <summary>Creates the pools for the templates registered with <see cref="UniversalObjectPool.AddTemplate"/>.</summary>
public sealed class UniversalObjectPoolCreatorComponent : GameComponent, IPoolCreator
{
    /// <summary>For each class, a function that creates a pool around its template.</summary>
    readonly Dictionary<Type, Func<object>> typeToTemplateMap = [];

    public Type[] SupportedTypes => [.. typeToTemplateMap.Keys];

    public object? CreatePoolOfType(Type type) => typeToTemplateMap.GetValueOrDefault(type)?.Invoke();

    internal void Add<T>(Func<SceneObject> template) where T : PoolObjectTemplate =>
        typeToTemplateMap.TryAdd(typeof(T), () => new TemplateObjectPool<T> { Template = template });

    sealed class TemplateObjectPool<T> : PrefabObjectPool<T> where T : PoolObjectTemplate
    {
        public required Func<SceneObject> Template { get; init; }

        protected override Func<SceneObject> Prefab => Template;
    }
}

/// <summary>Gives one class a pool of its own kind, which takes precedence over a template.</summary>
public abstract class PrefabPoolComponentCreator<T, TPool> : GameComponent, IPoolCreator
    where T : PoolObjectTemplate where TPool : PrefabObjectPool<T>, new()
{
    public Type[] SupportedTypes => [typeof(T)];

    public object? CreatePoolOfType(Type type) => type == typeof(T) ? new TPool() : null;
}
