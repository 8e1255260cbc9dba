using System.Numerics;

namespace Game;

/// <summary>A thing of the world that gestures reach, where its collider is. The pointer's position is given in pixels of the screen.</summary>
public interface IGestureTarget
{
    /// <summary>The pointer has gone down on it; nobody knows yet what that will become.</summary>
    void Press() { }
    void Click(Vector3 pointerPosition) { }
    void Drag(DragPhase phase, Vector3 pointerPosition) { }

    /// <summary>Something else was dropped on it.</summary>
    void Drop() { }
}

/// <summary>
/// Stands beside the context of a screen that has a world, and brings gestures to the things in it for as long as that is
/// the active screen.
/// </summary>
public class GameContextNavigator : GameComponent
{
    /// <summary>Where the drag that is under way has begun. It hears of it to the end, wherever the pointer goes.</summary>
    protected SceneObject? draggedObject { get; private set; }
    protected Vector3 lastPointerPosition { get; private set; }

    static NavigationEvents Gestures => Events<NavigationEvents>();

    public virtual void ActivateNavigation()
    {
        UnsubscribeNavigationEvents();
        SubscribeNavigationEvents();
    }

    public virtual void DeactivateNavigation()
    {
        OnEndDrag(lastPointerPosition);
        UnsubscribeNavigationEvents();
    }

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
