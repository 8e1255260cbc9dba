using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>A broken-up wall: throws some of its pieces when it is hit, and all of them when it crashes.</summary>
public sealed class WallCrusher : MeshFracture, IThrowsRubble, IFirstStep
{
    /// <summary>Builds the object of one piece: a mesh, and a body that hangs still.</summary>
    public required Func<SceneObject> wallObjectTemplate { get; init; }

    public float minGravity { get; init; } = 0.5f;
    public float maxGravity { get; init; } = 20;
    public float randomForceMagnitude { get; init; } = 10;
    public float minTorque { get; init; } = 20;
    public float maxTorque { get; init; } = 100;
    public float waitBeforeCrash { get; init; } = 10;
    public float zShiftOnCrash { get; init; } = -0.3f;
    public float waitBeforeCleanup { get; init; } = 10;

    /// <summary>Makes the wall break itself up and crash after <see cref="waitBeforeCrash"/>, without anybody's help.</summary>
    public bool initializeOnStart { get; init; }

    public List<WallObjectData> wallObjects { get; } = [];

    IEnumerable<RubblePiece> Pieces => wallObjects.Select(static piece => new RubblePiece(piece.wallObject.Owner.Get<Body>(), piece.massCenter));

    public void GenerateSubmesh() => StartRoutine(GenerateSubmeshObjects());

    public void Restore(Action? action = null) => StartRoutine(RestoreWallObjects(action));

    /// <summary>Throws all pieces and removes them later. The action runs when they are gone.</summary>
    public void Crash(Action? action = null) => StartRoutine(CrashWall(action));

    /// <summary>Throws copies of the pieces whose mass centre lies in this rectangle. The wall keeps its pieces.</summary>
    public void CrashObjectsWithin(SKRect bounds) => StartRoutine(this.ThrowCopies<MeshGraphic>(Pieces, bounds));

    public void CrashWallObject(MeshGraphic wallObject, Vector2 massCenter) => this.Throw(new(wallObject.Owner.Get<Body>(), massCenter));

    public IEnumerator<Wait> GenerateSubmeshObjects()
    {
        yield return Wait.Frame;
        Fracture();
        Note($"Total {wallObjects.Count} wall objects created");
    }

    /// <summary>Rebuilds the meshes of all pieces from their saved arrays.</summary>
    public IEnumerator<Wait> RestoreWallObjects(Action? action = null)
    {
        yield return Wait.Frame;
        Log.Info("Restoring wall objects");
        foreach (var piece in wallObjects) piece.wallObject.Mesh = piece.meshData.Build();
        Log.Info("Restoration complete");
        action?.Invoke();
    }

    public IEnumerator<Wait> CrashWall(Action? action = null) => this.ThrowAll(Pieces, () => Remove(static _ => true), action);

    public void Remove(Predicate<WallObjectData> unwanted) => wallObjects.RemoveAll(piece =>
    {
        if (!unwanted(piece)) return false;
        piece.wallObject.Owner.Destroy();
        return true;
    });

    protected override void AddPiece(MeshArrays arrays, int trianglesCount, Vector2 massCenter)
    {
        var (item, mesh) = (wallObjectTemplate(), arrays.Build());
        item.SetParent(Owner, keepPlace: false);
        var wallObject = item.Get<MeshGraphic>();
        wallObject.Mesh = mesh;
        wallObjects.Add(new()
        {
            mesh = mesh,
            meshData = new(arrays.vertices, arrays.triangles, arrays.uv),
            wallObject = wallObject,
            trianglesCount = trianglesCount,
            massCenter = massCenter
        });
    }

    void IFirstStep.FirstStep()
    {
        if (initializeOnStart) StartRoutine(Initialize());
    }

    IEnumerator<Wait> Initialize()
    {
        if (wallObjects.Count > 0)
        {
            Log.Info("Using pregenerated wall objects");
            using (new LoggedDuration("Restoration")) yield return Wait.For(RestoreWallObjects());
        }
        else
        {
            using (new LoggedDuration("Generation")) yield return Wait.For(GenerateSubmeshObjects());
        }
        yield return Wait.For(WaitAndCrash());
    }

    IEnumerator<Wait> WaitAndCrash()
    {
        Log.Info($"Waiting {waitBeforeCrash} seconds before crash");
        yield return Wait.Seconds(waitBeforeCrash);
        yield return Wait.For(CrashWall());
    }
}
