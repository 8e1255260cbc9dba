/*
 * Paints a scene object and, by recursion, its subtree: each call applies the object's local
 * matrix, draws its graphics in component order, then its children on top. An object with opacity
 * below 1 is drawn inside a faded group, whose bounds a second recursion measures beforehand. Both
 * recursions pass over invisible children.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws an object and its descendants in tree order. A <see cref="Mask"/> draws its children itself.</summary>
static class TreeDrawing
{
    public static void Draw(this SKCanvas canvas, SceneObject item)
    {
        if (!IsVisible(item)) return;
        canvas.Save();
        canvas.Concat(item.Transform.LocalMatrix.ToCanvas());
        if (item.Opacity < 1) canvas.SaveFaded(item.Opacity, ReachOf(item));
        var area = item.Transform.Area;
        var isMasked = false;
        foreach (var component in item.ComponentList)
        {
            if (component is not Graphic graphic) continue;
            graphic.TryDraw(canvas, area);
            isMasked |= graphic is Mask;
        }
        // Set after the object's own graphics, so it cuts only the children; ReachOf counts on
        // this order.
        if (item.ClipsChildren) canvas.ClipRect(area);
        if (!isMasked) canvas.DrawChildren(item);
        // Ends the fade; the next restore brings back the parent's matrix for the following
        // sibling.
        if (item.Opacity < 1) canvas.Restore();
        canvas.Restore();
    }

    static void DrawChildren(this SKCanvas canvas, SceneObject item)
    {
        var isInViewport = item.IsInViewport;
        // The test runs before the child's matrix is applied, so the culling area must be in this
        // item's coordinates.
        foreach (var child in item.ChildList)
            if (!isInViewport || !canvas.QuickReject(child.CullingArea)) canvas.Draw(child);
    }

    static bool IsVisible(SceneObject item) => item.Active && !item.Hidden && !item.Transform.IsFlat && item.Opacity > 0;

    /// <summary>Returns the local bounds of everything an object and its descendants draw. Clipped children count as the clip rectangle.</summary>
    static SKRect ReachOf(SceneObject item)
    {
        var reach = item.ClipsChildren ? item.Transform.Area : SKRect.Empty;
        if (!item.ClipsChildren)
            foreach (var child in item.ChildList)
                if (IsVisible(child)) reach.Union(child.Transform.LocalMatrix.ToCanvas().MapRect(ReachOf(child)));
        foreach (var component in item.ComponentList)
            if (component is Graphic graphic) reach.Union(graphic.Reach);
        return reach;
    }
}
