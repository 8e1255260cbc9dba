using System.Runtime.CompilerServices;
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
    public Vector128<ushort> At(int u, int v) => At(u, v, u, v, Fractions(u, u), Fractions(v, v)).GetLower();

    /// <summary>Samples two points, into the lower and upper half of the result, at nearly the cost of one.</summary>
    /// <param name="fractionsU">The <see cref="Fractions"/> of both points.</param>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector256<ushort> At(int u, int v, int otherU, int otherV, Vector256<ushort> fractionsU, Vector256<ushort> fractionsV)
    {
        var one = start + (v >> 16) * Width + (u >> 16);
        var other = start + (otherV >> 16) * Width + (otherU >> 16);
        var upper = Vector128.Create(*(ulong*)one, *(ulong*)other);
        var lower = Vector128.Create(*(ulong*)(one + Width), *(ulong*)(other + Width));
        if ((upper | lower) == Vector128<ulong>.Zero) return default;
        var column = Blend(Widen(upper), Widen(lower), fractionsV >> 8);
        return Blend(column, Vector256.Shuffle(column.AsUInt64(), Vector256.Create(1ul, 1, 3, 3)).AsUInt16(), fractionsU >> 8);
    }

    /// <summary>Returns the fractional parts of two coordinates, each in half of the lanes. Adding to them wraps around, as it should.</summary>
    public static Vector256<ushort> Fractions(int one, int other) =>
        Vector256.Create(Vector128.Create((ushort)one), Vector128.Create((ushort)other));

    /// <summary>Widens each colour channel from 8 to 16 bits.</summary>
    static Vector256<ushort> Widen(Vector128<ulong> pixels) => Vector256.WidenLower(pixels.AsByte().ToVector256Unsafe());

    static Vector256<ushort> Blend(Vector256<ushort> from, Vector256<ushort> to, Vector256<ushort> share) =>
        from * (Vector256.Create((ushort)256) - share) + to * share >> 8;

    public void Dispose() => pixels.Dispose();
}
