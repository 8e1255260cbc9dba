namespace Game;

/// <summary>
/// Shows one record at its object's place. A changed record is created anew; there is no other way to bring a picture up to
/// date.
/// </summary>
public abstract class EntityPresentation<TItem, TEntityInstance> : GameComponent where TEntityInstance : EntityInstance, new()
{
    /// <summary>What is shown now, if anything.</summary>
    public TEntityInstance? Entity { get; private set; }

    /// <summary>Takes the place of what was shown before. Without a record the place stays empty.</summary>
    /// <param name="layer">In the world: above the sprites of lower layers.</param>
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

    /// <summary>For all entities of one kind inside the shown one.</summary>
    public void SetInteractivity<TInner>(bool click, bool drag, bool drop) where TInner : EntityInstance
    {
        foreach (var inner in Inside<TInner>()) inner.SetInteractivity(click, drag, drop);
    }

    public void SetAnimation(bool on) => Entity?.SetAnimation(on);

    /// <inheritdoc cref="SetInteractivity{TInner}"/>
    public void SetAnimation<TInner>(bool on) where TInner : EntityInstance
    {
        foreach (var inner in Inside<TInner>()) inner.SetAnimation(on);
    }

    /// <summary>Brings the shown place into view.</summary>
    public void PositionCamera() => CameraSet?.PositionCamera();

    public void SaveCameraPosition() => CameraSet?.SaveCameraPosition();
    public void RestoreCameraPosition() => CameraSet?.RestoreCameraPosition();

    /// <summary>How much of the place is seen: 1 is all of it.</summary>
    public float GetViewportFactor() => CameraSet?.viewportFactor ?? 0;

    public void SetViewportFactor(float factor)
    {
        if (CameraSet is { } camera) camera.viewportFactor = factor;
    }

    /// <summary>The same at once, from where the camera is.</summary>
    public void ZoomCamera(float factor)
    {
        SetViewportFactor(factor);
        CameraSet?.ZoomCamera();
    }

    InitialCameraSet? CameraSet => Entity?.GetFirstGeneric<InitialCameraSet>();

    List<TInner> Inside<TInner>() where TInner : EntityInstance => Entity?.Owner.All<TInner>() ?? [];
}
