namespace Game;

/// <summary>A last-in, first-out pool of one class of objects.</summary>
public abstract class GenericObjectPool<T> where T : PoolObjectTemplate
{
    readonly List<T> inactiveObjects = [];

    /// <param name="args">Passed to <see cref="CreateNewObject"/> if the pool is empty.</param>
    public T GetObject(params object[] args)
    {
        var item = inactiveObjects.LastOrDefault();
        if (item is null) item = CreateNewObject(args);
        else inactiveObjects.RemoveAt(inactiveObjects.Count - 1);
        item.Revive();
        return item;
    }

    public void PutObject(T recycledObject)
    {
        recycledObject.Decease();
        if (!recycledObject.IsDestroyed && !inactiveObjects.Contains(recycledObject)) inactiveObjects.Add(recycledObject);
    }

    protected abstract T CreateNewObject(object[] args);
}

/// <summary>A pool that builds all its objects from one description.</summary>
public abstract class PrefabObjectPool<T> : GenericObjectPool<T> where T : PoolObjectTemplate
{
    /// <summary>Builds a scene object that carries a <typeparamref name="T"/>.</summary>
    protected abstract Func<SceneObject> Prefab { get; }

    protected override T CreateNewObject(object[] args)
    {
        var copy = Prefab();
        copy.SetParent(EVGlobal.Instance.Owner.Scene!.Root);
        return copy.Get<T>();
    }
}
