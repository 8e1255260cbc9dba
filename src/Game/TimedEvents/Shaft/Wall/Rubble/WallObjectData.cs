using System.Numerics;

namespace Game;

/// <summary>One piece of a <see cref="WallCrusher"/>.</summary>
public sealed class WallObjectData
{
    public required Mesh mesh { get; init; }
    public required MeshRestorationData meshData { get; init; }
    public required MeshGraphic wallObject { get; init; }
    public required int trianglesCount { get; init; }

    /// <summary>Three times the mean position of the piece's vertices.</summary>
    public required Vector2 massCenter { get; init; }

    public sealed record MeshRestorationData(Vector3[] vertices, int[] triangles, Vector2[] uv) : MeshArrays(vertices, triangles, uv);
}
