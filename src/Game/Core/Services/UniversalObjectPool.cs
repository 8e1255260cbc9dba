using System.Numerics;

namespace Game;

/// <summary>An object that goes back to its pool instead of being destroyed.</summary>
public abstract class PoolObjectTemplate : GameComponent
{
    public virtual void Revive()
    {
        Owner.Active = true;
        Transform.LocalPosition = Vector3.Zero;
        Transform.Angle = 0;
        Transform.LocalScale = Vector3.One;
    }

    public virtual void Decease()
    {
        Owner.Active = false;
        Owner.SetParent(Scene.Root, keepPlace: false);
    }
}

/// <summary>A last-in, first-out pool. <paramref name="build"/> creates a new object when the pool is empty.</summary>
public sealed class GenericObjectPool<T>(Scene scene, Func<SceneObject> build) where T : PoolObjectTemplate
{
    readonly List<T> inactiveObjects = [];

    public T GetObject()
    {
        var item = inactiveObjects.LastOrDefault();
        if (item is null) item = CreateNewObject();
        else inactiveObjects.RemoveAt(inactiveObjects.Count - 1);
        item.Revive();
        return item;
    }

    public void PutObject(T item)
    {
        item.Decease();
        if (!item.IsDestroyed && !inactiveObjects.Contains(item)) inactiveObjects.Add(item);
    }

    T CreateNewObject()
    {
        var copy = build();
        copy.SetParent(scene.Root);
        return copy.Get<T>();
    }
}

/// <summary>One pool for each class of object.</summary>
public sealed class UniversalObjectPool(Scene scene)
{
    readonly Dictionary<Type, object> pools = [];

    /// <summary>Registers how to build objects of a type. If the type is already registered, the first template stays.</summary>
    public void AddTemplate<T>(Func<SceneObject> build) where T : PoolObjectTemplate
    {
        if (!pools.ContainsKey(typeof(T))) pools.Add(typeof(T), new GenericObjectPool<T>(scene, build));
    }

    public T GetObject<T>() where T : PoolObjectTemplate => GetPool<T>().GetObject();

    public void PutObject<T>(T? item) where T : PoolObjectTemplate
    {
        if (item.IsAlive()) GetPool<T>().PutObject(item);
    }

    GenericObjectPool<T> GetPool<T>() where T : PoolObjectTemplate =>
        pools.TryGetValue(typeof(T), out var pool)
            ? (GenericObjectPool<T>)pool
            : throw new InvalidOperationException($"No template for {typeof(T).Name} in {nameof(UniversalObjectPoolComponent)}");
}

public sealed class UniversalObjectPoolComponent : ServiceProvider<UniversalObjectPool>
{
    protected override UniversalObjectPool CreateService(IServiceLocator locator)
    {
        var pool = new UniversalObjectPool(Scene);
        foreach (var feature in Features.All) feature.AddTemplates(pool);
        return pool;
    }
}
