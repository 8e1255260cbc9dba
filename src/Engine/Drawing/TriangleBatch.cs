using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Triangles with the same picture, drawn together. Positions are screen pixels; texture points are pixels of the picture.</summary>
sealed class TriangleBatch
{
    /// <summary>
    /// Quad: corners per two triangles. Sparse: the ratio of bounds to covered area from which quads are drawn separately, unless they are so
    /// many that the bounds have fewer than CallCost pixels for each: one draw call takes as long as that many pixels.
    /// </summary>
    const int Quad = 6, Sparse = 4, CallCost = 2500;

    /// <summary>Covered pixels from which several threads fill a batch, and the number of parts into which they divide its rows.</summary>
    const int LargeArea = 400_000, Parts = 8;

    readonly List<Corner> corners = [];
    SKPoint[] places = [], points = [];
    SKColor[] colors = [];

    public void Add(Corner a, Corner b, Corner c)
    {
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
    }

    /// <summary>Adds a quad whose corners are given in order around its edge.</summary>
    public void Add(Corner a, Corner b, Corner c, Corner d)
    {
        Add(a, b, c);
        Add(a, c, d);
    }

    /// <summary>Antialiases a triangle's edge by adding a one-pixel strip that fades out.</summary>
    /// <param name="inside">The triangle's third corner.</param>
    public void AddEdge(Corner from, Corner to, Corner inside) => AddStrip(from, to, inside, 1, from.Color, from.Color.WithAlpha(0));

    /// <summary>Adds a strip along a triangle's edge, in which the picture goes on.</summary>
    /// <param name="inside">The triangle's third corner.</param>
    /// <param name="width">In pixels; negative for a strip inside the triangle.</param>
    public void AddStrip(Corner from, Corner to, Corner inside, float width, SKColor near, SKColor far)
    {
        var (along, inverse) = (to.Place - from.Place, inside.Place - from.Place);
        var determinant = Cross(along, inverse);
        if (determinant == 0) return;
        var outward = Vector2.Normalize(new(along.Y, -along.X)) * MathF.Sign(determinant) * width;
        var texture = (Cross(outward, inverse) * (to.Texture - from.Texture) + Cross(along, outward) * (inside.Texture - from.Texture)) / determinant;
        Add(On(from), On(to), Beside(to), Beside(from));

        Corner On(Corner corner) => corner with { Color = near };
        Corner Beside(Corner corner) => new(corner.Place + outward, corner.Texture + texture, far);
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>Draws the added triangles and clears the batch.</summary>
    public void Draw(SKCanvas canvas, Picture picture)
    {
        if (corners.Count == 0) return;
        if (canvas.Context is null) DrawOnCpu(canvas, picture);
        else DrawOnGpu(canvas, picture);
        corners.Clear();
    }

    /// <summary>Draws in software. A sparse batch is drawn quad by quad, because one scratch buffer for all would be nearly empty.</summary>
    void DrawOnCpu(SKCanvas canvas, Picture picture)
    {
        var all = CollectionsMarshal.AsSpan(corners);
        var (bounds, covered, scale) = Measure(all);
        bounds.Intersect(canvas.DeviceClipBounds);
        if (covered > LargeArea) DrawTogether(canvas, bounds, Fit(all, picture, scale));
        else if (Math.Max(covered * Sparse, (float)all.Length / Quad * CallCost) > (float)bounds.Width * bounds.Height)
            Draw(canvas, all, bounds, Fit(all, picture, scale));
        else
            while (all.Length > 0)
            {
                var quad = all[..Math.Min(Quad, all.Length)];
                (bounds, _, scale) = Measure(quad);
                Draw(canvas, quad, bounds, Fit(quad, picture, scale));
                all = all[quad.Length..];
            }
    }

    /// <summary>Returns the picture's texture for a scale, after turning the corners' texture points into pixels of it.</summary>
    static Texture Fit(Span<Corner> triangles, Picture picture, float scale)
    {
        var texture = PictureCopies.TextureOf(Rendition.ForTexture(picture, picture.PixelSize.Width * scale));
        var (x, y) = ((texture.Width - 2f) / picture.PixelSize.Width, (texture.Height - 2f) / picture.PixelSize.Height);
        foreach (ref var corner in triangles) corner = corner with { U = 1 + corner.U * x, V = 1 + corner.V * y };
        return texture;
    }

    /// <summary>Lets several threads fill the rows, for then a wall that breaks apart takes half the time.</summary>
    void DrawTogether(SKCanvas canvas, SKRectI bounds, Texture texture)
    {
        if (bounds is not { Width: > 0, Height: > 0 }) return;
        SoftTriangles.Begin(bounds);
        Parallel.For(0, Parts, part =>
        {
            var (top, bottom) = (bounds.Top + bounds.Height * part / Parts, bounds.Top + bounds.Height * (part + 1) / Parts);
            for (var i = 0; i < corners.Count; i += 3) SoftTriangles.Fill(texture, corners[i], corners[i + 1], corners[i + 2], top, bottom);
        });
        SoftTriangles.DrawOn(canvas, Brush.Plain(255));
    }

    static void Draw(SKCanvas canvas, Span<Corner> triangles, SKRectI bounds, Texture texture)
    {
        bounds.Intersect(canvas.DeviceClipBounds);
        if (bounds is not { Width: > 0, Height: > 0 }) return;
        SoftTriangles.Begin(bounds);
        for (var i = 0; i < triangles.Length; i += 3) SoftTriangles.Fill(texture, triangles[i], triangles[i + 1], triangles[i + 2]);
        SoftTriangles.DrawOn(canvas, Brush.Plain(255));
    }

    /// <summary>Returns the triangles' bounds, the area they cover, and the scale of the picture on most of it.</summary>
    static (SKRectI Bounds, float Covered, float Scale) Measure(Span<Corner> triangles)
    {
        var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        float covered = 0, scaled = 0;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            ref readonly var a = ref triangles[i];
            ref readonly var b = ref triangles[i + 1];
            ref readonly var c = ref triangles[i + 2];
            least = Vector2.Min(least, Vector2.Min(a.Place, Vector2.Min(b.Place, c.Place)));
            most = Vector2.Max(most, Vector2.Max(a.Place, Vector2.Max(b.Place, c.Place)));
            var area = MathF.Abs(Cross(b.Place - a.Place, c.Place - a.Place)) / 2;
            var used = MathF.Abs(Cross(b.Texture - a.Texture, c.Texture - a.Texture)) / 2;
            covered += area;
            scaled += used > 0 ? area * MathF.Sqrt(area / used) : 0;
        }
        return (SKRectI.Ceiling(new(least.X, least.Y, most.X, most.Y), outwards: true), covered, scaled > 0 ? scaled / covered : 1);
    }

    /// <summary>Draws with the GPU. The arrays are reused; their unused tail holds zero-size triangles.</summary>
    void DrawOnGpu(SKCanvas canvas, Picture picture)
    {
        if (places.Length < corners.Count)
        {
            var room = (int)(3 * BitOperations.RoundUpToPowerOf2((uint)corners.Count / 3));
            (places, points, colors) = (new SKPoint[room], new SKPoint[room], new SKColor[room]);
        }
        var i = 0;
        foreach (ref readonly var corner in CollectionsMarshal.AsSpan(corners))
        {
            (places[i], points[i], colors[i]) = (new(corner.X, corner.Y), new(corner.U, corner.V), corner.Color);
            i++;
        }
        places.AsSpan(i).Clear();
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawVertices(SKVertexMode.Triangles, places, points, colors, SKBlendMode.Modulate, null, Brush.Textured(picture));
        canvas.Restore();
    }
}
