namespace Game;

/// <summary>A piece of the interface on which something can be dropped that was dragged out of the world or of a list.</summary>
public abstract class DropSite : GameComponent, IDropTarget
{
    protected abstract void OnDrop(PointerEvent pointer);

    void IDropTarget.Dropped(PointerEvent pointer) => OnDrop(pointer);
}
