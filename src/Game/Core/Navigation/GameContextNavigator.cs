using System.Numerics;

namespace Game;

/// <summary>A world object that receives gestures on its collider. Pointer positions are in screen pixels.</summary>
public interface IGestureTarget
{
    /// <summary>The pointer went down on this object; a click or a drag may follow.</summary>
    void Press() { }
    void Click(Vector3 pointerPosition) { }
    void Drag(DragPhase phase, Vector3 pointerPosition) { }

    /// <summary>Another object was dropped on this one.</summary>
    void Drop() { }
}

/// <summary>
/// Forwards gestures to the <see cref="IGestureTarget"/> objects in the world while its screen is active. Belongs on the same object as the
/// screen's <see cref="GameContext"/>.
/// </summary>
public class GameContextNavigator : GameComponent
{
    /// <summary>The object on which the current drag began. It receives the whole drag, wherever the pointer moves.</summary>
    protected SceneObject? draggedObject { get; private set; }
    protected Vector3 lastPointerPosition { get; private set; }

    static NavigationEvents Gestures => Events<NavigationEvents>();

    public virtual void ActivateNavigation()
    {
        UnsubscribeNavigationEvents();
        SubscribeNavigationEvents();
    }

    public virtual void OnSelectGameContext<T>(T arg) => ActivateNavigation();

    public virtual void DeactivateNavigation()
    {
        OnEndDrag(lastPointerPosition);
        UnsubscribeNavigationEvents();
    }

    /// <summary>Stops handling gestures but, unlike <see cref="DeactivateNavigation"/>, does not end a running drag.</summary>
    public virtual void OnDeselectGameContext<T>(T arg) => UnsubscribeNavigationEvents();

    protected virtual void SubscribeNavigationEvents()
    {
        Gestures.Select += OnSelect;
        Gestures.Tap += OnTap;
        Gestures.BeginDrag += OnBeginDrag;
        Gestures.Drag += OnDrag;
        Gestures.EndDrag += OnEndDrag;
        Gestures.Drop += OnDrop;
    }

    protected virtual void UnsubscribeNavigationEvents()
    {
        Gestures.Select -= OnSelect;
        Gestures.Tap -= OnTap;
        Gestures.BeginDrag -= OnBeginDrag;
        Gestures.Drag -= OnDrag;
        Gestures.EndDrag -= OnEndDrag;
        Gestures.Drop -= OnDrop;
    }

    protected void DragEntity(DragPhase phase, Vector3 position)
    {
        lastPointerPosition = position;
        if (draggedObject is { IsDestroyed: false }) draggedObject.Find<IGestureTarget>()?.Drag(phase, position);
    }

    void OnSelect(Vector3 position) => TargetAt(position)?.Press();

    void OnTap(Vector3 position) => TargetAt(position)?.Click(position);

    void OnBeginDrag(Vector3 position)
    {
        draggedObject = GetObjectAtPointerPosition(position);
        DragEntity(DragPhase.Begin, position);
    }

    void OnDrag(Vector3 position) => DragEntity(DragPhase.Drag, position);

    void OnEndDrag(Vector3 position)
    {
        DragEntity(DragPhase.End, position);
        draggedObject = null;
    }

    void OnDrop(Vector3 position) => TargetAt(position)?.Drop();

    IGestureTarget? TargetAt(Vector3 position)
    {
        lastPointerPosition = position;
        return GetObjectAtPointerPosition(position)?.Find<IGestureTarget>();
    }

    SceneObject? GetObjectAtPointerPosition(Vector3 position) =>
        Scene.Display.World.Camera is { } camera ? Scene.Physics.ObjectAt(camera.ScreenToWorld(new(position.X, position.Y))) : null;
}
