using System.Numerics;

namespace Game;

/// <summary>What a mesh is built from.</summary>
/// <param name="triangles">Three vertex indices per triangle.</param>
public record MeshArrays(Vector3[] vertices, int[] triangles, Vector2[] uv)
{
    public Mesh Build() => new(Array.ConvertAll(vertices, vertex => vertex.AsVector2()), triangles, uv);
}
