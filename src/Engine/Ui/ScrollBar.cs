using System.Numerics;

namespace Engine;

/// <summary>The vertical scroll bar of the enclosing <see cref="ScrollRect"/>. Dragging scrolls; a press beside the thumb scrolls a page.</summary>
public sealed class ScrollBar : Component, ILayout, IPressTarget, IDragSource
{
    (float Value, float Size) shown;

    public required SceneObject Thumb { get; init; }

    /// <summary>The scroll position, from 0 (bottom) to 1 (top).</summary>
    public float Value
    {
        get => List.NormalizedPosition.Y;
        set => List.NormalizedPosition = new(List.NormalizedPosition.X, Math.Clamp(value, 0, 1));
    }

    /// <summary>The visible fraction of the list.</summary>
    public float Size => List.VisibleShare.Y;

    public ScrollRect List => field ??= Owner.FindUpwards<ScrollRect>()!;

    bool ILayout.IsOutdated => (Value, Size) != shown;

    void ILayout.LayOut()
    {
        shown = (Value, Size);
        var top = Size + (1 - Size) * Value;
        Thumb.Transform.AnchorMin = new(0, top - Size);
        Thumb.Transform.AnchorMax = new(1, top);
    }

    void IPressTarget.Pressed(PointerEvent pointer)
    {
        var place = Owner.FromScreen(pointer.Position).Y / Transform.Size.Y + Transform.Pivot.Y;
        var (bottom, top) = (Thumb.Transform.AnchorMin.Y, Thumb.Transform.AnchorMax.Y);
        if (place < bottom) Value -= Page;
        else if (place > top) Value += Page;
    }

    void IPressTarget.Released(PointerEvent pointer) { }
    void IDragSource.DragBegan(PointerEvent pointer) { }
    void IDragSource.DragMoved(PointerEvent pointer) => Value += pointer.Moved.Y / Owner.PixelScale / (Transform.Size.Y * Math.Max(1 - Size, 0.001f));
    void IDragSource.DragEnded(PointerEvent pointer) { }

    /// <summary>The change in <see cref="Value"/> that scrolls by one page.</summary>
    float Page => Size / Math.Max(1 - Size, 0.001f);
}
