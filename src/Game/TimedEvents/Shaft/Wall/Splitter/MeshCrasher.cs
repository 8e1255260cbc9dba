using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>Throws the pieces that a <see cref="MeshSplitter"/> has made.</summary>
public sealed class MeshCrasher : Component, IThrowsRubble
{
    IMeshRetriever meshRetriever = null!;

    public required MeshSplitData meshData { get; init; }

    /// <summary>The object whose <see cref="IMeshRetriever"/> finds the pieces.</summary>
    public required SceneObject iMeshRetriever { get; init; }

    public float minGravity { get; init; } = 0.5f;
    public float maxGravity { get; init; } = 20;
    public float randomForceMagnitude { get; init; } = 10;
    public float minTorque { get; init; } = 20;
    public float maxTorque { get; init; } = 100;
    public float waitBeforeCrash { get; init; } = 10;
    public float zShiftOnCrash { get; init; } = -0.3f;
    public float waitBeforeCleanup { get; init; } = 10;

    /// <summary>The pieces that still exist; a crash leaves only their records.</summary>
    IEnumerable<RubblePiece> Pieces => meshData.meshData
        .Select((piece, index) => new RubblePiece(meshRetriever.GetObject(index)!, piece.massCenter)).Where(static piece => piece.Body.IsAlive());

    /// <summary>Throws all pieces and removes them later. The action runs when they are gone.</summary>
    public void Crash(Action? action = null) => StartRoutine(CrashWall(action));

    /// <summary>Throws copies of the pieces whose mass centre lies in this rectangle.</summary>
    public void CrashObjectsWithin(SKRect bounds) => StartRoutine(this.ThrowCopies<Body>(Pieces, bounds));

    public void CrashWallObject(Body rigidbody, Vector2 massCenter) => this.Throw(new(rigidbody, massCenter));

    public IEnumerator<Wait> CrashWall(Action? action = null) => this.ThrowAll(Pieces, RemovePieces, action);

    protected override void Created() => meshRetriever = iMeshRetriever.Get<IMeshRetriever>();

    void RemovePieces()
    {
        foreach (var piece in Pieces) piece.Body.Owner.Destroy();
        meshRetriever.ClearObjects();
    }
}
