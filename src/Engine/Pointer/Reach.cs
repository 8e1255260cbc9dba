using System.Numerics;

namespace Engine;

static class Reach
{
    /// <summary>Whether the pointer can reach a world object: neither it nor an ancestor is untouchable, and the point is not clipped.</summary>
    public static bool IsPointerReachableAt(this SceneObject item, Vector2 point)
    {
        for (var above = item; above is not null; above = above.Parent)
            if (above.Untouchable || above != item && above.ClipsChildren && !above.Contains(point)) return false;
        return true;
    }

    static bool Contains(this SceneObject item, Vector2 point)
    {
        if (!Matrix3x2.Invert(item.Transform.WorldMatrix, out var inverse)) return false;
        var inside = Vector2.Transform(point, inverse);
        return item.Transform.Area.Contains(inside.X, -inside.Y);
    }
}
