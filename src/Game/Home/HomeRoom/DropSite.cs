namespace Game;

/// <summary>A UI element that accepts drops of objects dragged from the world or from a list.</summary>
public abstract class DropSite : GameComponent, IDropTarget
{
    protected abstract void OnDrop(PointerEvent pointer);

    void IDropTarget.Dropped(PointerEvent pointer) => OnDrop(pointer);
}
