namespace Game;

/// <summary>Shows one record at this object's position. To show a changed record, call <see cref="Create"/> again.</summary>
public abstract class EntityPresentation<TItem> : GameComponent
{
    /// <summary>Replaces the shown entity with one for the record; null only removes it.</summary>
    /// <param name="layer">The sorting order in the world; higher layers are drawn in front.</param>
    public abstract void Create(TItem? item, int layer = 0);

    public abstract void Remove();
}

/// <summary>Shows a record by a pooled entity of one class, and forwards requests to that entity and the entities inside it.</summary>
public abstract class EntityPresentation<TItem, TEntityInstance> : EntityPresentation<TItem> where TEntityInstance : EntityInstance, new()
{
    /// <summary>The entity currently shown, or null.</summary>
    public TEntityInstance? Entity { get; private set; }

    public override void Create(TItem? item, int layer = 0)
    {
        Remove();
        if (item is null) return;
        Entity = CreateInstance();
        Entity.Place(item, Owner, new() { Layer = layer });
        Entity.Present();
    }

    public override void Remove()
    {
        if (Entity is not null) RemoveInstance();
        Entity = null;
    }

    protected virtual TEntityInstance CreateInstance() => EntityInstance.Take<TEntityInstance>();
    protected virtual void RemoveInstance() => Service<UniversalObjectPool>().PutObject(Entity);

    public void SetInteractivity(bool click, bool drag, bool drop) => SetEntityInteractivity(Entity, click, drag, drop);

    /// <summary>Sets the interactivity of the shown entity's children.</summary>
    public void SetInteractivity<TItem1, TEntity1>(bool click, bool drag, bool drop) where TEntity1 : EntityInstance, new() =>
        SetEntityInteractivity<TItem1, TEntity1>(Entity, click, drag, drop);

    /// <summary>Sets the interactivity of the shown entity's grandchildren.</summary>
    public void SetInteractivity<TItem1, TEntity1, TItem2, TEntity2>(bool click, bool drag, bool drop)
        where TEntity1 : EntityInstance, new() where TEntity2 : EntityInstance, new()
    {
        foreach (var child in Children<TItem1, TEntity1>(Entity)) SetEntityInteractivity<TItem2, TEntity2>(child, click, drag, drop);
    }

    public void SetEntityInteractivity(EntityInstance? entity, bool click, bool drag, bool drop) =>
        entity?.ForEachGenericDo<InteractableControlComponent>(control => control.SetInteractivityComponents(click, drag, drop));

    public void SetEntityInteractivity<TItem1, TEntity1>(EntityInstance? entity, bool click, bool drag, bool drop)
        where TEntity1 : EntityInstance, new()
    {
        foreach (var child in Children<TItem1, TEntity1>(entity)) SetEntityInteractivity(child, click, drag, drop);
    }

    public void SetAnimation(bool on) => SetEntityAnimation(Entity, on);

    /// <summary>Starts or stops the animation of the shown entity's children.</summary>
    public void SetAnimation<TItem1, TEntity1>(bool on) where TEntity1 : EntityInstance, new() => SetEntityAnimation<TItem1, TEntity1>(Entity, on);

    /// <summary>Starts or stops the animation of the shown entity's grandchildren.</summary>
    public void SetAnimation<TItem1, TEntity1, TItem2, TEntity2>(bool on)
        where TEntity1 : EntityInstance, new() where TEntity2 : EntityInstance, new()
    {
        foreach (var child in Children<TItem1, TEntity1>(Entity)) SetEntityAnimation<TItem2, TEntity2>(child, on);
    }

    public void SetEntityAnimation(EntityInstance? entity, bool on) =>
        entity?.ForEachGenericDo<AnimatorComponent>(animator => animator.SetAnimation(on));

    public void SetEntityAnimation<TItem1, TEntity1>(EntityInstance? entity, bool on) where TEntity1 : EntityInstance, new()
    {
        foreach (var child in Children<TItem1, TEntity1>(entity)) SetEntityAnimation(child, on);
    }

    /// <summary>Points the camera at the shown entity.</summary>
    public void PositionCamera() => ForEachCamera(camera => camera.PositionCamera());

    public void SaveCameraPosition() => ForEachCamera(camera => camera.SaveCameraPosition());
    public void RestoreCameraPosition() => ForEachCamera(camera => camera.RestoreCameraPosition());

    /// <summary>The zoom: 1 shows as much as possible, smaller values zoom in. 0 when no entity with a camera component is shown.</summary>
    public float GetViewportFactor()
    {
        var factor = 0f;
        Entity?.GetLastGeneric<InitialCameraSet>()?.GetViewportFactor(out factor);
        return factor;
    }

    public void SetViewportFactor(float factor) => ForEachCamera(camera => camera.SetViewportFactor(factor));

    /// <summary>Sets the viewport factor and applies it immediately, without moving to the anchor.</summary>
    public void ZoomCamera(float factor)
    {
        SetViewportFactor(factor);
        ForEachCamera(camera => camera.ZoomCamera());
    }

    void ForEachCamera(Action<InitialCameraSet> action) => Entity?.ForEachGenericDo(action);

    static IEnumerable<TChild> Children<TRecord, TChild>(EntityInstance? entity) where TChild : EntityInstance, new() =>
        entity?.GetGeneric<EntityInstanceCollection<TRecord, TChild>>().SelectMany(collection => collection.Entities) ?? [];
}
