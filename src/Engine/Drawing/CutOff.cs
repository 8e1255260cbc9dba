using SkiaSharp;

namespace Engine;

/// <summary>
/// What lies in a view that cuts it off may be a list of a thousand entries. Those nowhere near the view are neither drawn nor
/// touched, so that a list costs what can be seen of it.
/// </summary>
static class CutOff
{
    static readonly SKRect Everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);

    extension(SceneObject item)
    {
        public bool IsCutOff => item.Parent is { ClipsChildren: true };

        /// <summary>
        /// Seen from its parent, where an entry may be drawn: what hangs over its edges is at most as large as itself. Without a
        /// size it may be anywhere.
        /// </summary>
        public SKRect Surroundings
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
