using System.Numerics;

namespace Engine;

static class Reach
{
    /// <summary>Whether the pointer can reach a world object: neither it nor an ancestor is untouchable, and the point is not clipped.</summary>
    public static bool IsOpenAt(this SceneObject item, Vector2 point)
    {
        for (var above = item; above is not null; above = above.Parent)
            if (above.Untouchable || above != item && above.ClipsChildren && !above.Holds(point)) return false;
        return true;
    }

    static bool Holds(this SceneObject item, Vector2 point)
    {
        if (!Matrix3x2.Invert(item.Transform.WorldMatrix, out var inward)) return false;
        var inside = Vector2.Transform(point, inward);
        return item.Transform.Area.Contains(inside.X, -inside.Y);
    }
}
