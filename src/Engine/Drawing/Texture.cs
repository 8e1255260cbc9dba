using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Engine;

/// <summary>A picture's pixels for <see cref="SoftTriangles"/>, with a transparent one-pixel border that smooths the edges.</summary>
sealed unsafe class Texture : IDisposable
{
    readonly SKBitmap pixels;
    readonly uint* start;

    public Texture(in Rendition content)
    {
        (Width, Height) = (content.Width + 2, content.Height + 2);
        pixels = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        pixels.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(pixels);
        canvas.Translate(1, 1);
        content.DrawOn(canvas);
        start = (uint*)pixels.GetPixels();
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Samples bilinearly at a point in 16.16 fixed-point pixels. Returns BGRA in the first four lanes.</summary>
    public Vector128<ushort> At(int u, int v) => At(u, v, u, v).GetLower();

    /// <summary>Samples two points, into the lower and upper half of the result, at nearly the cost of one.</summary>
    public Vector256<ushort> At(int u, int v, int otherU, int otherV)
    {
        var one = start + (v >> 16) * Width + (u >> 16);
        var other = start + (otherV >> 16) * Width + (otherU >> 16);
        var upper = Vector128.Create(*(ulong*)one, *(ulong*)other);
        var lower = Vector128.Create(*(ulong*)(one + Width), *(ulong*)(other + Width));
        if ((upper | lower) == Vector128<ulong>.Zero) return default;
        var column = Blend(Widen(upper), Widen(lower), Shares(v, otherV));
        return Blend(column, Vector256.Shuffle(column.AsUInt64(), Vector256.Create(1ul, 1, 3, 3)).AsUInt16(), Shares(u, otherU));
    }

    /// <summary>Widens each colour channel from 8 to 16 bits.</summary>
    static Vector256<ushort> Widen(Vector128<ulong> pixels) => Vector256.WidenLower(pixels.AsByte().ToVector256Unsafe());

    /// <summary>Returns the fractional parts of two coordinates, in 256ths of a pixel.</summary>
    static Vector256<ushort> Shares(int one, int other) =>
        Vector256.Create(Vector128.Create((ushort)(one >> 8 & 255)), Vector128.Create((ushort)(other >> 8 & 255)));

    static Vector256<ushort> Blend(Vector256<ushort> from, Vector256<ushort> to, Vector256<ushort> share) =>
        from * (Vector256.Create((ushort)256) - share) + to * share >> 8;

    public void Dispose() => pixels.Dispose();
}
