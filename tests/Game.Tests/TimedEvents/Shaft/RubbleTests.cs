using System.Numerics;
using SkiaSharp;

namespace Tests;

/// <summary>Breaking something flat into pieces, and throwing them.</summary>
public sealed class RubbleTests : IDisposable
{
    static readonly Vector2 Size = new(10, 6);

    readonly SmallScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void The_pieces_cover_the_whole_rectangle_once()
    {
        var wall = Broken(new() { wallObjectTemplate = Piece, wallSize = new(Size, 0), random = new(1) });
        Assert.Equal(1600, wall.wallObjects.Sum(piece => piece.trianglesCount));
        Assert.InRange(wall.wallObjects.Max(piece => piece.trianglesCount), 20, 50);
        Assert.Equal(Size.X * Size.Y, wall.wallObjects.Sum(piece => AreaOf(piece.mesh)), 3f);
        foreach (var (vertex, uv) in wall.wallObjects.SelectMany(piece => piece.mesh.Vertices.Zip(piece.mesh.TexturePoints)))
        {
            Assert.InRange(Vector2.Distance(vertex, (uv - new Vector2(0.5f)) * Size), 0, 1e-4f);
            Assert.True(Math.Abs(vertex.X) < Size.X / 2 + 1e-4f && Math.Abs(vertex.Y) < Size.Y / 2 + 1e-4f);
        }

        Assert.Equal((1, 1, (int)TriangleDirection.E), wall.DenormalizedIndex(85));
        Assert.All(wall.neighbours, pair => Assert.All(pair.Value.Values, neighbour => Assert.Contains(pair.Key, wall.neighbours[neighbour].Values)));
        Assert.Equal(80, wall.neighbours.Count(pair => pair.Value.Count == 2)); // along the outline
    }

    [Fact]
    public void A_piece_may_be_a_single_triangle_and_has_its_middle_at_a_third_of_its_mass_centre()
    {
        var wall = Broken(new()
        {
            wallObjectTemplate = Piece, wallSize = new(Size, 0), xSubdivisions = 3, ySubDivisions = 2, minBlock = 1, maxBlock = 1
        });
        Assert.Equal(24, wall.wallObjects.Count);
        Assert.All(wall.wallObjects, piece => Assert.Equal(piece.mesh.Vertices.Aggregate(Vector2.Add), piece.massCenter));
    }

    [Fact]
    public void A_hit_throws_copies_of_the_pieces_around_it_and_a_crash_throws_all()
    {
        var wall = Broken(new() { wallObjectTemplate = Piece, wallSize = new(Size, 0), waitBeforeCleanup = 1, random = new(2) });
        var bounds = SKRect.Create(2, 1, 4, 3);
        var hit = wall.wallObjects.Count(piece => bounds.Contains(piece.massCenter.X, piece.massCenter.Y));
        var count = wall.wallObjects.Count;
        wall.CrashObjectsWithin(SKRect.Create(2, 1, -4, 3));
        wall.CrashObjectsWithin(bounds);
        Assert.Equal((count + hit, true), (wall.Owner.Children.Count, hit > 0));
        scene.Wait(0.5);
        Assert.All(wall.wallObjects, piece => Assert.Equal(Vector2.Zero, piece.wallObject.Transform.WorldPosition));
        Assert.All(wall.Owner.Children.Skip(count),
            copy => Assert.True(MiddleOf(copy).Y < copy.Get<MeshGraphic>().Mesh!.Vertices.Max(vertex => vertex.Y)));
        scene.Wait(0.6);
        Assert.Equal(count, wall.Owner.All<MeshGraphic>().Count);

        var isOver = false;
        wall.Crash(() => isOver = true);
        scene.Wait(0.9);
        Assert.Equal((count, false), (wall.wallObjects.Count, isOver));
        scene.Wait(0.2);
        Assert.Equal((0, 0, true), (wall.wallObjects.Count, wall.Owner.All<MeshGraphic>().Count, isOver));
        wall.Crash(() => Assert.Fail("The wall is gone"));
        wall.Owner.Destroy();
        scene.Wait(1.1);
    }

    [Fact]
    public void A_wall_can_break_itself_up_and_crash()
    {
        var wall = new WallCrusher { wallObjectTemplate = Piece, initializeOnStart = true, waitBeforeCrash = 0.5f, waitBeforeCleanup = 0.5f };
        scene.Scene.Load(Kit.Box("Wall")[wall]);
        scene.Wait(0.3);
        Assert.NotEmpty(wall.wallObjects);
        scene.Wait(1);
        Assert.Empty(wall.wallObjects);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_splitter_leaves_the_pieces_to_others_and_keeps_their_records(bool isOnCanvas)
    {
        var item = Kit.Box("Split");
        _ = item
        [
            isOnCanvas
                ? new UIMeshData { uiObjectTemplate = () => Kit.Box("Piece")[new UIMeshObject(), new Body()] }
                : new WorldMeshData { worldObjectTemplate = Piece },
            new MeshSplitData().As(out var data),
            new MeshSplitter { meshData = data, iMeshSaver = item, wallSize = new(Size, 0) }.As(out var splitter),
            new MeshCrasher { meshData = data, iMeshRetriever = item, waitBeforeCleanup = 0.2f }.As(out var crasher),
            new MeshRestorer { data = data, iMeshRestorer = item }.As(out var restorer),
            new MeshGenerator { meshSplitter = splitter, meshCrasher = crasher }
        ];
        scene.Scene.Load(isOnCanvas ? Kit.Canvas(Layer.Windows)[item] : item);
        scene.Wait(0.05);
        var (pieces, first) = (item.Get<IMeshSaver>(), data.meshData.Count);
        splitter.GenerateSubmesh();
        Assert.Equal((data.meshData.Count, true), (pieces.ObjectsCount(), data.meshData.Count > first));

        item.All<MeshGraphic>()[0].Mesh = null;
        restorer.Restore();
        Assert.Equal(data.meshData[0].uv, item.All<MeshGraphic>()[0].Mesh!.TexturePoints);
        crasher.Crash();
        scene.Wait(0.3);
        restorer.Restore();
        crasher.CrashObjectsWithin(SKRect.Create(-99, -99, 198, 198));
        Assert.Equal((0, 0, true), (pieces.ObjectsCount(), item.All<MeshGraphic>().Count, data.meshData.Count > first));
    }

    WallCrusher Broken(WallCrusher wall)
    {
        scene.Scene.Load(Kit.Box("Wall")[wall]);
        wall.GenerateSubmesh();
        scene.Wait(0.03);
        return wall;
    }

    static SceneObject Piece() => Kit.Box("Piece")[new MeshGraphic(null, Picture.White), new Body { GravityScale = 0 }];

    static float AreaOf(Mesh mesh) => mesh.Triangles.Chunk(3).Sum(corners =>
    {
        var (a, b) = (mesh.Vertices[corners[1]] - mesh.Vertices[corners[0]], mesh.Vertices[corners[2]] - mesh.Vertices[corners[0]]);
        return Math.Abs(a.X * b.Y - a.Y * b.X) / 2;
    });

    static Vector2 MiddleOf(SceneObject piece) => Vector2.Transform(piece.Get<Body>().Middle, piece.Transform.WorldMatrix);
}
