using System.Numerics;

namespace Game;

/// <summary>The records of all pieces that a <see cref="MeshSplitter"/> has made. They outlive the pieces.</summary>
public sealed class MeshSplitData : Component
{
    public List<MeshRestorationData> meshData { get; } = [];
}

/// <param name="massCenter">Three times the mean position of the piece's vertices.</param>
public sealed record MeshRestorationData(Vector3[] vertices, int[] triangles, Vector2[] uv, Vector2 massCenter) : MeshArrays(vertices, triangles, uv);
