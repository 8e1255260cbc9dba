using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws a mesh in local units. In the world, consecutive meshes with the same picture are batched into one draw call.</summary>
public class MeshGraphic(Mesh? mesh, Picture picture) : Graphic, IColored
{
    static readonly TriangleBatch Batch = new();

    public Mesh? Mesh { get; set; } = mesh;
    public Picture Picture { get; set; } = picture;
    public SKColor Color { get; set; } = SKColors.White;

    /// <summary>The width of a tinted rim along the mesh's edge, in local units.</summary>
    public float RimWidth { get; init; }
    public SKColor RimColor { get; init; }

    SKColor EdgeColor => RimWidth > 0 ? RimColor : Color;

    internal override SKRect Area => Mesh?.Area ?? default;

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        AddTo(Batch, canvas.TotalMatrix.ToMatrix3x2());
        Batch.Draw(canvas, Picture);
    }

    internal void AddTo(TriangleBatch batch, Matrix3x2 place)
    {
        if (!Visible || Mesh is not { } mesh) return;
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
            batch.Add(Corner(mesh.Triangles[i]), Corner(mesh.Triangles[i + 1]), Corner(mesh.Triangles[i + 2]));
        var rim = RimWidth * MathF.Sqrt(MathF.Abs(place.GetDeterminant()));
        foreach (var (from, to, inside) in mesh.Outline)
        {
            if (rim > 0) batch.AddStrip(Corner(from), Corner(to), Corner(inside), -rim, RimColor, RimColor);
            batch.AddEdge(Corner(from) with { Color = EdgeColor }, Corner(to) with { Color = EdgeColor }, Corner(inside));
        }

        Corner Corner(int vertex)
        {
            var corner = mesh.Vertices[vertex];
            return new(Vector2.Transform(new(corner.X, -corner.Y), place), Picture.PixelAt(mesh.TexturePoints[vertex]), Color);
        }
    }
}
