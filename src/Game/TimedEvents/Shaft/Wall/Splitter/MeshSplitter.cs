using System.Numerics;

namespace Game;

/// <summary>Breaks a rectangle into pieces as <see cref="WallCrusher"/> does, but leaves their objects to others.</summary>
public sealed class MeshSplitter : MeshFracture
{
    IMeshSaver meshSaver = null!;

    public required MeshSplitData meshData { get; init; }

    /// <summary>The object whose <see cref="IMeshSaver"/> makes the pieces.</summary>
    public required SceneObject iMeshSaver { get; init; }

    public void GenerateSubmesh() => GenerateSubmeshObjects();

    public void GenerateSubmeshObjects()
    {
        Fracture();
        Note($"Total {meshSaver.ObjectsCount()} wall objects created");
    }

    protected override void Created() => meshSaver = iMeshSaver.Get<IMeshSaver>();

    protected override void AddPiece(MeshArrays arrays, int trianglesCount, Vector2 massCenter)
    {
        var data = new MeshRestorationData(arrays.vertices, arrays.triangles, arrays.uv, massCenter);
        meshData.meshData.Add(data);
        meshSaver.CreateObjectFrom(data);
    }
}

/// <summary>Rebuilds the meshes of all recorded pieces that still exist.</summary>
public sealed class MeshRestorer : Component
{
    IMeshRestorer meshRestorer = null!;

    public required MeshSplitData data { get; init; }
    public required SceneObject iMeshRestorer { get; init; }

    public void Restore()
    {
        foreach (var (index, piece) in data.meshData.Index()) meshRestorer.RestoreObject(index, piece);
    }

    protected override void Created() => meshRestorer = iMeshRestorer.Get<IMeshRestorer>();
}

/// <summary>Breaks its mesh as soon as it starts, and later lets it crash if asked to.</summary>
public sealed class MeshGenerator : Component, IFirstStep
{
    public required MeshSplitter meshSplitter { get; init; }
    public required MeshCrasher meshCrasher { get; init; }
    public bool crashMesh { get; init; }
    public float waitBeforeCrash { get; init; } = 10;

    void IFirstStep.FirstStep() => StartRoutine(Generate());

    IEnumerator<Wait> Generate()
    {
        using (new LoggedDuration("Generation")) meshSplitter.GenerateSubmeshObjects();
        if (!crashMesh) yield break;
        Log.Info($"Waiting {waitBeforeCrash} seconds before crash");
        yield return Wait.Seconds(waitBeforeCrash);
        meshCrasher.Crash();
    }
}
