using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A flat, textured triangle mesh. Texture points run from 0 to 1, from the picture's lower left corner.</summary>
/// <param name="triangles">Three vertex indices per triangle, in either winding order.</param>
public sealed class Mesh(Vector2[] vertices, int[] triangles, Vector2[] texturePoints)
{
    (int From, int To, int Inside)[]? outline;

    public Vector2[] Vertices { get; } = vertices;
    public int[] Triangles { get; } = triangles;
    public Vector2[] TexturePoints { get; } = texturePoints;

    /// <summary>The edges that belong to only one triangle, each with the third vertex of that triangle.</summary>
    internal (int From, int To, int Inside)[] Outline => outline ??= FindOutline();

    /// <summary>The bounding rectangle, y down.</summary>
    internal SKRect Area { get; } = vertices.Length == 0 ? default : new(
        vertices.Min(vertex => vertex.X), -vertices.Max(vertex => vertex.Y), vertices.Max(vertex => vertex.X), -vertices.Min(vertex => vertex.Y));

    (int, int, int)[] FindOutline()
    {
        var edges = new Dictionary<(Vector2, Vector2), (int, int, int)>();
        for (var i = 0; i < Triangles.Length; i += 3)
            for (var side = 0; side < 3; side++)
            {
                var (from, to, inside) = (Triangles[i + side], Triangles[i + (side + 1) % 3], Triangles[i + (side + 2) % 3]);
                var (a, b) = (Vertices[from], Vertices[to]);
                if (!edges.Remove((b, a)) && !edges.Remove((a, b))) edges.Add((a, b), (from, to, inside));
            }
        return [.. edges.Values];
    }
}
