using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>One or more closed polygons. A polygon inside another is a hole.</summary>
public sealed class Shape
{
    readonly Vector2[][] paths;
    readonly Vector2 min = new(float.PositiveInfinity);
    readonly Vector2 max = new(float.NegativeInfinity);

    public Shape(params Vector2[][] paths)
    {
        this.paths = paths;
        foreach (var path in paths)
            foreach (var point in path)
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
    }

    public static Shape None { get; } = new();

    public IReadOnlyList<Vector2[]> Paths => paths;

    /// <summary>The area in square units, without the holes.</summary>
    public float Area
    {
        get
        {
            var sum = 0f;
            foreach (var path in paths) sum += SignedArea(path);
            return Math.Abs(sum);
        }
    }

    /// <param name="area">The rectangle, y down.</param>
    internal static Shape Box(SKRect area) => Box(new(area.Left, -area.Bottom), new(area.Right, -area.Top));

    public static Shape Box(Vector2 min, Vector2 max) => new([[min, new(max.X, min.Y), max, new(min.X, max.Y)]]);

    internal static float SignedArea(ReadOnlySpan<Vector2> path)
    {
        var sum = 0f;
        for (int i = 0, before = path.Length - 1; i < path.Length; before = i++)
            sum += path[before].X * path[i].Y - path[i].X * path[before].Y;
        return sum / 2;
    }

    /// <summary>Tests a point by the even-odd rule.</summary>
    public bool Contains(Vector2 point)
    {
        if (!IsNear(point, point)) return false;
        var isInside = false;
        foreach (var path in paths)
            for (int i = 0, before = path.Length - 1; i < path.Length; before = i++)
            {
                var (a, b) = (path[before], path[i]);
                if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) isInside = !isInside;
            }
        return isInside;
    }

    /// <summary>Whether the shapes overlap. The matrix converts from the other shape's space to this one's.</summary>
    public bool Touches(Shape other, Matrix3x2 fromOther)
    {
        var (low, high) = other.BoundsIn(fromOther);
        if (!IsNear(low, high)) return false;
        foreach (var path in other.paths)
        {
            var before = Vector2.Transform(path[^1], fromOther);
            if (Contains(before)) return true;
            foreach (var point in path)
            {
                var next = Vector2.Transform(point, fromOther);
                if (IsCrossedBy(before, next)) return true;
                before = next;
            }
        }
        return Matrix3x2.Invert(fromOther, out var intoOther) && other.ContainsPartOf(paths, intoOther);
    }

    bool ContainsPartOf(Vector2[][] others, Matrix3x2 space)
    {
        foreach (var path in others)
            if (Contains(Vector2.Transform(path[0], space))) return true;
        return false;
    }

    (Vector2 Low, Vector2 High) BoundsIn(Matrix3x2 space)
    {
        var (low, high) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var corner in (ReadOnlySpan<Vector2>)[min, new(max.X, min.Y), max, new(min.X, max.Y)])
        {
            var point = Vector2.Transform(corner, space);
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        }
        return (low, high);
    }

    bool IsNear(Vector2 low, Vector2 high) => low.X <= max.X && low.Y <= max.Y && high.X >= min.X && high.Y >= min.Y;

    bool IsCrossedBy(Vector2 from, Vector2 to)
    {
        if (!IsNear(Vector2.Min(from, to), Vector2.Max(from, to))) return false;
        foreach (var path in paths)
            for (int i = 0, before = path.Length - 1; i < path.Length; before = i++)
                if (Separates(from, to, path[before], path[i]) && Separates(path[before], path[i], from, to)) return true;
        return false;
    }

    /// <summary>Whether two points lie on different sides of a line.</summary>
    static bool Separates(Vector2 from, Vector2 to, Vector2 one, Vector2 other) => SideOf(from, to, one) != SideOf(from, to, other);

    static bool SideOf(Vector2 from, Vector2 to, Vector2 point) => (to.X - from.X) * (point.Y - from.Y) > (to.Y - from.Y) * (point.X - from.X);
}
