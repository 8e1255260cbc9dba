namespace Game;

/// <summary>Shows one record in the world, at this object's position. To show a changed record, call <see cref="Create"/> again.</summary>
public abstract class EntityPresentation<TItem, TEntityInstance> : GameComponent where TEntityInstance : EntityInstance, new()
{
    /// <summary>The entity currently shown, or null.</summary>
    public TEntityInstance? Entity { get; private set; }

    /// <summary>Replaces the shown entity with one for the record; null only removes it.</summary>
    /// <param name="layer">The sorting order; higher layers are drawn in front.</param>
    public virtual void Create(TItem? item, int layer = 0)
    {
        Remove();
        if (item is null) return;
        Entity = EntityInstance.Take<TEntityInstance>();
        Entity.Place(item, Owner, new() { Layer = layer });
        Entity.Present();
    }

    public virtual void Remove()
    {
        Service<UniversalObjectPool>().PutObject(Entity);
        Entity = null;
    }

    public void SetInteractivity(bool click, bool drag, bool drop) => Entity?.SetInteractivity(click, drag, drop);

    /// <summary>Sets the interactivity of all entities of type <typeparamref name="TInner"/> inside the shown entity.</summary>
    public void SetInteractivity<TInner>(bool click, bool drag, bool drop) where TInner : EntityInstance
    {
        foreach (var inner in Inside<TInner>()) inner.SetInteractivity(click, drag, drop);
    }

    public void SetAnimation(bool on) => Entity?.SetAnimation(on);

    /// <summary>Starts or stops the animation of all entities of type <typeparamref name="TInner"/> inside the shown entity.</summary>
    public void SetAnimation<TInner>(bool on) where TInner : EntityInstance
    {
        foreach (var inner in Inside<TInner>()) inner.SetAnimation(on);
    }

    /// <summary>Points the camera at the shown entity.</summary>
    public void PositionCamera() => CameraSet?.PositionCamera();

    public void SaveCameraPosition() => CameraSet?.SaveCameraPosition();
    public void RestoreCameraPosition() => CameraSet?.RestoreCameraPosition();

    /// <summary>The zoom: 1 shows as much as possible, smaller values zoom in. 0 when no entity with a camera component is shown.</summary>
    public float GetViewportFactor() => CameraSet?.viewportFactor ?? 0;

    public void SetViewportFactor(float factor)
    {
        if (CameraSet is { } camera) camera.viewportFactor = factor;
    }

    /// <summary>Sets the viewport factor and applies it immediately, without moving to the anchor.</summary>
    public void ZoomCamera(float factor)
    {
        SetViewportFactor(factor);
        CameraSet?.ZoomCamera();
    }

    InitialCameraSet? CameraSet => Entity?.GetFirstGeneric<InitialCameraSet>();

    List<TInner> Inside<TInner>() where TInner : EntityInstance => Entity?.Owner.All<TInner>() ?? [];
}
