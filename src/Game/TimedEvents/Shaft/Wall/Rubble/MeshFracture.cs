using System.Numerics;
using static Game.VertexDirection;

namespace Game;

/// <summary>
/// Breaks a flat, textured rectangle into irregular pieces. The rectangle is a grid of cells with displaced corners, each cut into four
/// triangles, its elements; a piece is a random block of connected elements.
/// </summary>
public abstract class MeshFracture : Component
{
    static readonly Vector2[] Corners = [new(-1, 1), new(1, 1), new(1, -1), new(-1, -1), new(0, 0)];

    /// <summary>The vertices of each triangle, clockwise.</summary>
    static readonly VertexDirection[][] Triangles = [[NW, NE, C], [NE, SE, C], [SE, SW, C], [SW, NW, C]];

    public Vector3 wallSize { get; init; } = Vector3.One;
    public int xSubdivisions { get; init; } = 20;
    public int ySubDivisions { get; init; } = 20;

    /// <summary>How far vertices are displaced at most, as a fraction of half a cell.</summary>
    public float variationMagnitude { get; init; } = 0.4f;

    /// <summary>How many directions a growing piece tries from each of its elements.</summary>
    public int minNeighbours { get; init; } = 3;
    public int maxNeighbours { get; init; } = 7;

    /// <summary>How many elements a piece is meant to have.</summary>
    public int minBlock { get; init; } = 5;
    public int maxBlock { get; init; } = 50;

    /// <summary>A seeded generator breaks the rectangle in the same way each time.</summary>
    public Random random { get; init; } = Random.Shared;

    /// <summary>False keeps the thousands of lines about single elements out of the log.</summary>
    public bool logsProgress { get; init; } = true;

    /// <summary>The neighbours of every element.</summary>
    protected internal Dictionary<int, Dictionary<ElementDirection, int>> neighbours { get; private set; } = [];

    /// <summary>The elements that belong to no piece yet.</summary>
    protected internal List<int> untouchedElements { get; private set; } = [];

    /// <summary>Positions and texture points by column, row and <see cref="VertexDirection"/>.</summary>
    protected internal Vector2[,,] verticesGrid { get; private set; } = new Vector2[0, 0, 5];
    protected internal Vector2[,,] uvGrid { get; private set; } = new Vector2[0, 0, 5];

    public int NormalizedIndex(int i, int j, int k) => (i + j * xSubdivisions) * 4 + k;

    /// <summary>Returns the column, the row and the <see cref="TriangleDirection"/> of an element.</summary>
    public (int I, int J, int K) DenormalizedIndex(int id) => (id / 4 % xSubdivisions, id / 4 / xSubdivisions, id % 4);

    /// <summary>Breaks the whole rectangle at once.</summary>
    protected internal void Fracture()
    {
        Note("Generating wall grid");
        GenerateWallGrid();
        Note("Generating neighbours");
        GenerateNeighbours();
        Note($"Initial elements: {untouchedElements.Count}");
        while (untouchedElements.Count > 0)
            CombineBlockFromElementAt(random.Next(untouchedElements.Count), random.Next(minBlock, maxBlock + 1));
    }

    /// <param name="massCenter">The sum of the piece's vertices divided by its triangles, so three times its middle.</param>
    protected abstract void AddPiece(MeshArrays arrays, int trianglesCount, Vector2 massCenter);

    protected void Note(string line)
    {
        if (logsProgress) Log.Info(line);
    }

    void GenerateWallGrid()
    {
        (verticesGrid, uvGrid) = (new Vector2[xSubdivisions, ySubDivisions, 5], new Vector2[xSubdivisions, ySubDivisions, 5]);
        untouchedElements = [];
        for (var j = 0; j < ySubDivisions; j++)
            for (var i = 0; i < xSubdivisions; i++)
            {
                GenerateCell(i, j);
                for (var k = 0; k < 4; k++) untouchedElements.Add(NormalizedIndex(i, j, k));
            }
    }

    /// <summary>Takes over the corners shared with earlier cells. Those on the outline stay on it.</summary>
    void GenerateCell(int i, int j)
    {
        var (varX, varY) = (i < xSubdivisions - 1, j < ySubDivisions - 1);
        if (j > 0)
        {
            CopyGrid(i, j, NW, i, j - 1, SW);
            CopyGrid(i, j, NE, i, j - 1, SE);
        }
        else
        {
            if (i > 0) CopyGrid(i, j, NW, i - 1, j, NE);
            else SetGrid(i, j, NW, Vector2.Zero);
            SetGrid(i, j, NE, VariationVector(varX, false));
        }
        SetGrid(i, j, SE, VariationVector(varX, varY));
        if (i > 0) CopyGrid(i, j, SW, i - 1, j, SE);
        else SetGrid(i, j, SW, VariationVector(false, varY));
        SetGrid(i, j, C, VariationVector(true, true));
    }

    /// <summary>The texture moves with its vertex, which keeps the picture undistorted.</summary>
    void SetGrid(int i, int j, VertexDirection k, Vector2 variation)
    {
        var share = (new Vector2(i, ySubDivisions - 1 - j) + (Vector2.One + Corners[(int)k] + variation) / 2)
            / new Vector2(xSubdivisions, ySubDivisions);
        uvGrid[i, j, (int)k] = share;
        verticesGrid[i, j, (int)k] = (share - new Vector2(0.5f)) * wallSize.AsVector2();
    }

    void CopyGrid(int dI, int dJ, VertexDirection dK, int sI, int sJ, VertexDirection sK)
    {
        verticesGrid[dI, dJ, (int)dK] = verticesGrid[sI, sJ, (int)sK];
        uvGrid[dI, dJ, (int)dK] = uvGrid[sI, sJ, (int)sK];
    }

    Vector2 VariationVector(bool varX, bool varY)
    {
        var x = varX ? random.Jitter() : 0;
        return new Vector2(x, varY ? random.Jitter() : 0) * variationMagnitude;
    }

    void GenerateNeighbours()
    {
        neighbours = [];
        for (var j = 0; j < ySubDivisions; j++)
            for (var i = 0; i < xSubdivisions; i++)
            {
                var (north, east, south, west) =
                    (NormalizedIndex(i, j, 0), NormalizedIndex(i, j, 1), NormalizedIndex(i, j, 2), NormalizedIndex(i, j, 3));
                neighbours[north] = new() { [ElementDirection.SW] = west, [ElementDirection.SE] = east };
                neighbours[east] = new() { [ElementDirection.NW] = north, [ElementDirection.SW] = south };
                neighbours[south] = new() { [ElementDirection.NE] = east, [ElementDirection.NW] = west };
                neighbours[west] = new() { [ElementDirection.NE] = north, [ElementDirection.SE] = south };
                if (j > 0) neighbours[north][ElementDirection.N] = NormalizedIndex(i, j - 1, (int)TriangleDirection.S);
                if (i < xSubdivisions - 1) neighbours[east][ElementDirection.E] = NormalizedIndex(i + 1, j, (int)TriangleDirection.W);
                if (j < ySubDivisions - 1) neighbours[south][ElementDirection.S] = NormalizedIndex(i, j + 1, (int)TriangleDirection.N);
                if (i > 0) neighbours[west][ElementDirection.W] = NormalizedIndex(i - 1, j, (int)TriangleDirection.E);
            }
    }

    /// <summary>Grows one piece in waves from the element at this position of <see cref="untouchedElements"/>.</summary>
    void CombineBlockFromElementAt(int e, int count)
    {
        var block = new Block(count);
        List<int> wave = [untouchedElements[e]];
        while (wave.Count > 0) wave = CreateAndTraverseNeighbours(wave, block);
        Note($"Block of {block.TrianglesCount}/{count} elements extruded");
        var arrays = new MeshArrays([.. block.Vertices], [.. Enumerable.Range(0, block.Vertices.Count)], [.. block.Uv]);
        AddPiece(arrays, block.TrianglesCount, block.MassCenterSum / block.TrianglesCount);
    }

    /// <summary>Adds a wave of elements to the piece and returns the next one.</summary>
    List<int> CreateAndTraverseNeighbours(List<int> wave, Block block)
    {
        Note($"Creating {wave.Count} triangles");
        foreach (var element in wave) CreateMeshTriangle(element, block);
        var budget = block.Remaining;
        List<int> next = [];
        foreach (var element in wave)
        {
            var directions = Enum.GetValues<ElementDirection>().ToList();
            var lookups = Math.Min(Math.Min(random.Next(minNeighbours, maxNeighbours + 1), budget), directions.Count);
            Note($"Looking up {lookups} neighbours");
            budget -= lookups;
            for (; lookups > 0; lookups--)
            {
                var drawn = random.Next(directions.Count);
                if (neighbours[element].TryGetValue(directions[drawn], out var neighbour)
                    && !next.Contains(neighbour) && untouchedElements.Contains(neighbour)) next.Add(neighbour);
                directions.RemoveAt(drawn);
            }
        }
        return next;
    }

    void CreateMeshTriangle(int normalizedIndex, Block block)
    {
        untouchedElements.Remove(normalizedIndex);
        var (i, j, k) = DenormalizedIndex(normalizedIndex);
        AddTriangle(i, j, Triangles[k], block);
    }

    void AddTriangle(int i, int j, VertexDirection[] corners, Block block)
    {
        foreach (var corner in corners) block.Add(verticesGrid[i, j, (int)corner], uvGrid[i, j, (int)corner]);
    }

    /// <summary>A growing piece. Its triangles share no vertices.</summary>
    sealed class Block(int count)
    {
        public List<Vector3> Vertices { get; } = [];
        public List<Vector2> Uv { get; } = [];
        public Vector2 MassCenterSum { get; private set; }
        public int TrianglesCount => Vertices.Count / 3;
        public int Remaining => count - TrianglesCount;

        public void Add(Vector2 vertex, Vector2 uv)
        {
            Vertices.Add(new(vertex, 0));
            Uv.Add(uv);
            MassCenterSum += vertex;
        }
    }
}
