using System.Numerics;

namespace Game;

/// <summary>Scrolls the camera so that the entity's picture follows the pointer.</summary>
public sealed class DraggableComponent_CameraOverSpriteDragger : DraggableComponent
{
    protected override void OnDragAction(DragPhase phase, Vector3 pointerPosition) =>
        Events<GlobalUIEvents>().CameraScroll?.Invoke(Owner.Get<Sprite>().Bounds, phase, pointerPosition);
}
