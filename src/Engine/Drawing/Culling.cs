using SkiaSharp;

namespace Engine;

/// <summary>
/// Culling for the entries of clipped lists: entries far outside the viewport are neither drawn nor hit-tested, so a long list costs only
/// as much as its visible part.
/// </summary>
static class Culling
{
    static readonly SKRect Everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);

    extension(SceneObject item)
    {
        public bool IsInViewport => item.Parent is { ClipsChildren: true };

        /// <summary>
        /// The rectangle used to cull an entry, in its parent's space: the entry's own, grown by its size on every side to allow for
        /// overhang. An entry without a size is never culled.
        /// </summary>
        public SKRect CullingArea
        {
            get
            {
                var (area, place) = (item.Transform.Area, item.Transform.LocalPosition);
                if (area.IsEmpty) return Everywhere;
                area.Offset(place.X, -place.Y);
                area.Inflate(area.Width, area.Height);
                return area;
            }
        }
    }
}
