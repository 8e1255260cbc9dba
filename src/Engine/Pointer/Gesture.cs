using System.Numerics;

namespace Engine;

/// <summary>
/// One finger or mouse button from press to release. The press, click and drag targets are chosen at the press; a target that is destroyed
/// or deactivated meanwhile drops out.
/// </summary>
sealed class Gesture
{
    readonly Display display;
    readonly SceneObject? pressed;
    readonly SceneObject? clicked;
    readonly Vector2 start;
    SceneObject? source;
    Vector2 last;

    /// <param name="isPress">False for a gesture that can only become a drag.</param>
    public Gesture(Display display, Vector2 position, int id, bool isPress)
    {
        (this.display, start, last, Id) = (display, position, position, id);
        var hit = display.Hit(position);
        source = hit.Nearest<IDragSource>();
        if (!isPress) return;
        pressed = hit.Nearest<IPressTarget>();
        clicked = hit.Nearest<IClickTarget>();
    }

    public int Id { get; }
    public bool IsDrag { get; private set; }

    public void Begin() => pressed.Notify<IPressTarget>(At(start), static (target, pointer) => target.Pressed(pointer));

    public void Move(Vector2 position)
    {
        if (source is { ActiveInHierarchy: false }) EndDrag(position);
        if (source is null) return;
        if (!IsDrag)
        {
            if (Vector2.Distance(position, start) <= display.ClickTolerance) return;
            IsDrag = true;
            source.Notify<IDragSource>(At(start), static (dragged, pointer) => dragged.DragBegan(pointer));
        }
        source.Notify<IDragSource>(At(position) with { Moved = position - last }, static (dragged, pointer) => dragged.DragMoved(pointer));
        last = position;
    }

    public void End(Vector2 position)
    {
        var hit = display.Hit(position);
        Release(position);
        if (IsDrag && source is { ActiveInHierarchy: true })
            hit.Nearest<IDropTarget>().Notify<IDropTarget>(At(position), static (target, pointer) => target.Dropped(pointer));
        else if (!IsDrag && clicked is { ActiveInHierarchy: true } && clicked == hit.Nearest<IClickTarget>())
        {
            if (Id >= PointerId.Left || clicked.Get<IClickTarget>().TakesAllButtons) display.Pointer.RaiseClicking(clicked);
            clicked.Notify<IClickTarget>(At(position), static (target, pointer) => target.Clicked(pointer));
        }
        EndDrag(position);
    }

    /// <summary>Ends the gesture without a click or a drop.</summary>
    public void Cancel()
    {
        Release(last);
        EndDrag(last);
    }

    void Release(Vector2 position) => pressed.Notify<IPressTarget>(At(position), static (target, pointer) => target.Released(pointer));

    void EndDrag(Vector2 position)
    {
        if (IsDrag) source.Notify<IDragSource>(At(position), static (dragged, pointer) => dragged.DragEnded(pointer));
        source = null;
    }

    PointerEvent At(Vector2 position) => new(position, Vector2.Zero, IsDrag ? source : null, Id);
}
