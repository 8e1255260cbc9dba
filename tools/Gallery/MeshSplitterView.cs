using System.Numerics;

namespace Gallery;

/// <summary>A picture in the world and one on a canvas, broken into pieces. They crash after a second: draw with <c>--seconds 1.4</c>.</summary>
static class MeshSplitterView
{
    static readonly Picture Shown = Art.Ui.Wall.WallPicture;

    public static SceneObject Build()
    {
        var inWorld = Broken(new(10, 6.25f), gravity: 0.5f, force: 0.1f, new WorldMeshData { worldObjectTemplate = WorldPiece });
        inWorld.Transform.LocalPosition = new(-6, 0, 0);
        var onCanvas = Broken(new(750, 470), gravity: 40, force: 0.1f, new UIMeshData { uiObjectTemplate = UIPiece });
        return Screen("MeshSplitter")[inWorld, Canvas(Layer.Screens)[onCanvas.At(Middle, 450, 0)]];
    }

    /// <summary>Gravity and force depend on how many units a pixel has.</summary>
    static SceneObject Broken(Vector2 size, float gravity, float force, Component pieces)
    {
        var item = Box("Broken");
        return item
        [
            pieces,
            new MeshSplitData().As(out var data),
            new MeshSplitter { meshData = data, iMeshSaver = item, wallSize = new(size, 0) }.As(out var splitter),
            new MeshCrasher
            {
                meshData = data,
                iMeshRetriever = item,
                minGravity = gravity,
                maxGravity = 4 * gravity,
                randomForceMagnitude = force,
                waitBeforeCleanup = 3
            }.As(out var crasher),
            new MeshGenerator { meshSplitter = splitter, meshCrasher = crasher, crashMesh = true, waitBeforeCrash = 1 }
        ];
    }

    static SceneObject WorldPiece() => Box("Piece")[new MeshGraphic(null, Shown), StillBody()];

    static SceneObject UIPiece() => Box("Piece")[new UIMeshObject { texture = Shown }, StillBody()];

    static Body StillBody() => new() { GravityScale = 0, Mass = Physics.StepTime };
}
