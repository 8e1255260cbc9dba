using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Engine;

/// <summary>A vertex of a textured triangle: screen position, texture point and tint.</summary>
readonly record struct Corner(float X, float Y, float U, float V, SKColor Color)
{
    public Corner(Vector2 place, Vector2 texture, SKColor color) : this(place.X, place.Y, texture.X, texture.Y, color) { }

    public Vector2 Place => new(X, Y);
    public Vector2 Texture => new(U, V);
}

/// <summary>
/// A software rasteriser for textured triangles, five times as fast as Skia for rotated pictures. Triangles are filled into a scratch
/// buffer, which is then drawn onto the canvas in one call.
/// </summary>
static unsafe class SoftTriangles
{
    const int One = 1 << 16;

    static uint* buffer;
    static SKImage? bufferImage;
    static SKRectI area;

    /// <summary>Clears the scratch buffer and maps it to this rectangle of the screen.</summary>
    public static void Begin(SKRectI pixels)
    {
        area = pixels;
        if (bufferImage is null || bufferImage.Width < area.Width || bufferImage.Height < area.Height) Enlarge();
        for (var y = 0; y < area.Height; y++) new Span<uint>(buffer + y * bufferImage!.Width, area.Width).Clear();
    }

    public static void DrawOn(SKCanvas canvas, SKPaint paint)
    {
        canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(area);
        canvas.DrawImage(bufferImage, area.Left, area.Top, SKSamplingOptions.Default, paint);
        canvas.Restore();
    }

    /// <summary>Fills the pixels whose centres lie in the triangle, so that adjacent triangles neither overlap nor leave gaps.</summary>
    /// <param name="top">The first of the rows that may be filled. Several threads can fill different rows at the same time.</param>
    public static void Fill(Texture texture, Corner a, Corner b, Corner c, int top = int.MinValue, int bottom = int.MaxValue)
    {
        if (a.Y > b.Y) (a, b) = (b, a);
        if (b.Y > c.Y) (b, c) = (c, b);
        if (a.Y > b.Y) (a, b) = (b, a);
        (top, bottom) = (Math.Max(top, Math.Max(Pixel(a.Y), area.Top)), Math.Min(bottom, Math.Min(Pixel(c.Y), area.Bottom)));
        if (top >= bottom) return;
        var determinant = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
        if (determinant == 0) return;
        var slope = new Slope(a, b, c, 1 / determinant);
        var tint = new Tint(a, b, c, 1 / determinant);
        var (whole, upper, lower) = (new Side(a, c), new Side(a, b), new Side(b, c));
        for (var y = top; y < bottom; y++)
        {
            var middle = y + 0.5f;
            var (one, other) = (whole.At(middle), middle < b.Y ? upper.At(middle) : lower.At(middle));
            var left = Math.Max(Pixel(Math.Min(one, other)), area.Left);
            var count = Math.Min(Pixel(Math.Max(one, other)), area.Right) - left;
            if (count <= 0) continue;
            var row = buffer + (y - area.Top) * bufferImage!.Width + left - area.Left;
            var (u, v) = slope.At(left + 0.5f, middle);
            Fit(ref u, out var stepU, slope.U, count, texture.Width);
            Fit(ref v, out var stepV, slope.V, count, texture.Height);
            if (tint.IsNone) FillRow(row, count, texture, u, v, stepU, stepV);
            else FillRow(row, count, texture, u, v, stepU, stepV, tint.At(left + 0.5f, middle), tint.Step);
        }
    }

    static void FillRow(uint* to, int count, Texture texture, int u, int v, int stepU, int stepV)
    {
        var (fractionsU, fractionsV) = (Texture.Fractions(u, u + stepU), Texture.Fractions(v, v + stepV));
        var (nextU, nextV) = (Vector256.Create((ushort)(2 * stepU)), Vector256.Create((ushort)(2 * stepV)));
        for (var last = to + count - 1; to < last; to += 2, u += 2 * stepU, v += 2 * stepV, fractionsU += nextU, fractionsV += nextV)
        {
            var both = texture.At(u, v, u + stepU, v + stepV, fractionsU, fractionsV);
            if (both == default) continue;
            Blend(to, both.GetLower());
            Blend(to + 1, both.GetUpper());
        }
        if (count % 2 == 1) Blend(to, texture.At(u, v));
    }

    static void FillRow(uint* to, int count, Texture texture, int u, int v, int stepU, int stepV, Vector128<int> tint, Vector128<int> stepTint)
    {
        for (var end = to + count; to < end; to++, u += stepU, v += stepV, tint += stepTint)
        {
            var shares = Vector128.Max(tint, default) >> 16;
            Blend(to, texture.At(u, v) * Vector128.Narrow(shares, shares).AsUInt16() >> 8);
        }
    }

    static void Blend(uint* to, Vector128<ushort> parts)
    {
        var color = Vector128.Narrow(parts, parts).AsUInt32().ToScalar();
        if (color >= 0xff000000) *to = color;
        else if (color != 0) *to = color + Scaled(*to, 256 - (color >> 24) - (color >> 31));
    }

    /// <summary>Multiplies all four channels of a colour by share / 256.</summary>
    static uint Scaled(uint color, uint share) =>
        (color & 0xff00ff) * share >> 8 & 0xff00ff | (color >> 8 & 0xff00ff) * share & 0xff00ff00;

    static int Pixel(float edge) => (int)MathF.Ceiling(edge - 0.5f);

    /// <summary>Clamps a scanline's texture coordinates, which rounding can push outside the texture.</summary>
    static void Fit(ref int start, out int step, float slope, int count, int size)
    {
        var (last, end) = ((size - 1) * One - 1, start + (long)(slope * One) * (count - 1));
        step = (int)(slope * One);
        if ((uint)start <= last && end >= 0 && end <= last) return;
        start = Math.Clamp(start, 0, last);
        step = count > 1 ? (int)((Math.Clamp(end, 0, last) - start) / (count - 1)) : 0;
    }

    static void Enlarge()
    {
        var (width, height) = (Math.Max(InSteps(area.Width), bufferImage?.Width ?? 0), Math.Max(InSteps(area.Height), bufferImage?.Height ?? 0));
        bufferImage?.Dispose();
        buffer = (uint*)NativeMemory.Realloc(buffer, (nuint)(4L * width * height));
        // The image shares the buffer's changing pixels. That is safe while it is drawn unscaled, because Skia then caches nothing.
        bufferImage = SKImage.FromPixels(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul), (nint)buffer, 4 * width);
    }

    /// <summary>Rounds up to a multiple of 256, so that slowly growing bounds don't reallocate the buffer in every frame.</summary>
    static int InSteps(int size) => (size + 255) & ~255;

    /// <summary>A triangle edge. The upper corner comes first, so that two triangles sharing the edge compute the same positions.</summary>
    readonly struct Side(in Corner from, in Corner to)
    {
        readonly float x = from.X, y = from.Y, slope = (to.X - from.X) / (to.Y - from.Y);

        public float At(float height) => x + (height - y) * slope;
    }

    /// <summary>Interpolates texture coordinates across a triangle.</summary>
    readonly struct Slope(in Corner a, in Corner b, in Corner c, float share)
    {
        readonly float x = a.X, y = a.Y, u = a.U - 0.5f, v = a.V - 0.5f;
        readonly float downU = ((c.U - a.U) * (b.X - a.X) - (b.U - a.U) * (c.X - a.X)) * share;
        readonly float downV = ((c.V - a.V) * (b.X - a.X) - (b.V - a.V) * (c.X - a.X)) * share;

        public float U { get; } = ((b.U - a.U) * (c.Y - a.Y) - (c.U - a.U) * (b.Y - a.Y)) * share;
        public float V { get; } = ((b.V - a.V) * (c.Y - a.Y) - (c.V - a.V) * (b.Y - a.Y)) * share;

        public (int U, int V) At(float px, float py) =>
            ((int)((u + (px - x) * U + (py - y) * downU) * One), (int)((v + (px - x) * V + (py - y) * downV) * One));
    }

    /// <summary>Interpolates the corners' colours across a triangle: premultiplied BGRA from 0 to 256, in 16.16 fixed point.</summary>
    readonly struct Tint
    {
        readonly Vector4 start, right, down;

        public Tint(in Corner a, in Corner b, in Corner c, float share)
        {
            IsNone = a.Color == SKColors.White && b.Color == a.Color && c.Color == a.Color;
            if (IsNone) return;
            var (first, second, third) = (SharesOf(a.Color), SharesOf(b.Color), SharesOf(c.Color));
            right = ((second - first) * (c.Y - a.Y) - (third - first) * (b.Y - a.Y)) * share;
            down = ((third - first) * (b.X - a.X) - (second - first) * (c.X - a.X)) * share;
            start = first - right * a.X - down * a.Y;
        }

        public bool IsNone { get; }
        public Vector128<int> Step => Vector128.ConvertToInt32(right.AsVector128());

        public Vector128<int> At(float x, float y) => Vector128.ConvertToInt32((start + right * x + down * y).AsVector128());

        static Vector4 SharesOf(SKColor color) =>
            new Vector4(color.Blue, color.Green, color.Red, 255) * (color.Alpha * 256f * One / (255 * 255));
    }
}
