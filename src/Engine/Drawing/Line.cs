using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A straight line between two local points, with a colour gradient. A picture, if given, is repeated along the line.</summary>
public sealed class Line(float width, Picture? picture = null) : Graphic
{
    static readonly TriangleBatch Batch = new();

    public Vector2 From { get; set; }
    public Vector2 To { get; set; }
    public SKColor FromColor { get; set; } = SKColors.White;
    public SKColor ToColor { get; set; } = SKColors.White;

    internal override SKRect Area
    {
        get
        {
            var (least, most) = (Vector2.Min(From, To) - new Vector2(width / 2), Vector2.Max(From, To) + new Vector2(width / 2));
            return new(least.X, -most.Y, most.X, -least.Y);
        }
    }

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        var length = Vector2.Distance(From, To);
        if (length == 0) return;
        var place = canvas.TotalMatrix.ToMatrix3x2();
        var look = picture ?? Picture.White;
        var pieces = picture is null ? 1 : Math.Max(1, (int)MathF.Round(length * look.Height / (look.Width * width)));
        for (var i = 0; i < pieces; i++) AddPiece(look, place, (float)i / pieces, (float)(i + 1) / pieces, length);
        Batch.Draw(canvas, look);
    }

    void AddPiece(Picture look, Matrix3x2 place, float from, float to, float length)
    {
        var across = new Vector2(From.Y - To.Y, To.X - From.X) * (width / 2 / length);
        var pixel = 1 / (width * MathF.Sqrt(MathF.Abs(place.GetDeterminant()))); // of the screen, as a share of the width
        var pixels = look.PixelArea(new(0, 0, 1, 1));
        var (top, bottom) = picture is null ? (1, 0) : (1 - pixels.Top + pixel / 2, 1 - pixels.Bottom - pixel / 2);
        var (a, b) = (Corner(from, 0, top), Corner(to, 1, top));
        var (c, d) = (Corner(to, 1, bottom), Corner(from, 0, bottom));
        Batch.Add(a, b, c, d);
        if (picture is not null) return;
        Batch.AddEdge(a, b, c);
        Batch.AddEdge(c, d, a);

        Corner Corner(float along, float u, float v)
        {
            var point = Vector2.Lerp(From, To, along) + across * (2 * v - 1);
            // A little inside the picture: its outermost pixels blend into nothing, which would be seen where two pieces meet.
            var texture = picture is null ? new Vector2(0.5f) : new(u + (1 - 2 * u) * Math.Max(1, pixel * look.Height) / look.Width, v);
            return new(Vector2.Transform(new(point.X, -point.Y), place), look.PixelAt(texture), FromColor.Blend(ToColor, along));
        }
    }
}
