namespace Game;

/// <summary>Makes the object of a new piece.</summary>
public interface IMeshSaver
{
    void CreateObjectFrom(MeshRestorationData data);
    int ObjectsCount();
}

/// <summary>Rebuilds the mesh of a piece.</summary>
public interface IMeshRestorer
{
    /// <summary>Does nothing if there is no such piece.</summary>
    void RestoreObject(int index, MeshRestorationData data);
}

/// <summary>Finds the pieces to throw.</summary>
public interface IMeshRetriever
{
    Body? GetObject(int index);

    /// <summary>Forgets all pieces, without destroying them.</summary>
    void ClearObjects();
}
