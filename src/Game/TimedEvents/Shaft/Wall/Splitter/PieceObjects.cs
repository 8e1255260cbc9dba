namespace Game;

/// <summary>Keeps the objects of the pieces below its own object.</summary>
/// <typeparam name="TGraphic">Draws a piece.</typeparam>
public abstract class PieceObjects<TGraphic> : Component, IMeshSaver, IMeshRestorer, IMeshRetriever where TGraphic : MeshGraphic
{
    public List<TGraphic> meshObjects { get; } = [];

    /// <summary>Builds the object of one piece: a graphic, and a body that hangs still.</summary>
    protected abstract SceneObject BuildObject();

    public void CreateObjectFrom(MeshRestorationData data)
    {
        var item = BuildObject();
        item.SetParent(Owner, keepPlace: false);
        meshObjects.Add(item.Get<TGraphic>());
        RestoreObject(meshObjects.Count - 1, data);
    }

    public int ObjectsCount() => meshObjects.Count;

    public void RestoreObject(int index, MeshRestorationData data)
    {
        if (index >= 0 && index < meshObjects.Count) meshObjects[index].Mesh = data.Build();
    }

    public Body? GetObject(int index) => meshObjects.ElementAtOrDefault(index)?.Owner.Get<Body>();

    public void ClearObjects() => meshObjects.Clear();
}

/// <summary>Pieces that stand in the world.</summary>
public sealed class WorldMeshData : PieceObjects<MeshGraphic>
{
    public required Func<SceneObject> worldObjectTemplate { get; init; }

    protected override SceneObject BuildObject() => worldObjectTemplate();
}

/// <summary>Pieces that stand on a canvas.</summary>
public sealed class UIMeshData : PieceObjects<UIMeshObject>
{
    public required Func<SceneObject> uiObjectTemplate { get; init; }

    protected override SceneObject BuildObject() => uiObjectTemplate();
}
