using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Traces the outline of a picture's opaque pixels, once per picture and on a downscaled copy. Points are fractions of the whole picture,
/// from its upper left corner.
/// </summary>
static class Outline
{
    const int LongerSide = 96;
    const byte Opaque = 64;

    /// <summary>In pixels of the downscaled copy: the error allowed when simplifying, and the area below which a loop is dropped.</summary>
    const float Tolerance = 1, SmallestArea = 4;

    static readonly ConcurrentDictionary<Picture, Vector2[][]> Traced = new();

    public static Vector2[][] Of(Picture picture) => Traced.GetOrAdd(picture, static picture =>
    {
        var pixels = picture.PixelArea(SKRect.Create(1, 1));
        return Trace(picture.Image, point => new(pixels.Left + point.X * pixels.Width, pixels.Top + point.Y * pixels.Height));
    });

    internal static Vector2[][] Trace(SKImage image, Converter<Vector2, Vector2> place)
    {
        var scale = Math.Min(1, (float)LongerSide / Math.Max(image.Width, image.Height));
        var (width, height) = (Math.Max(1, (int)(image.Width * scale)), Math.Max(1, (int)(image.Height * scale)));
        using var small = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        image.ScalePixels(small.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        var size = new Vector2(width, height);
        var loops = Loops(new Cells(small)).Select(Simplify).Where(IsLargeEnough);
        return [.. loops.Select(loop => Array.ConvertAll(loop, point => place(point / size)))];
    }

    static bool IsLargeEnough(Vector2[] loop) => loop.Length > 2 && Math.Abs(Shape.SignedArea(loop)) >= SmallestArea;

    /// <summary>Finds all outline loops. Each starts at the top edge of an opaque cell that no earlier loop has visited.</summary>
    static IEnumerable<List<Vector2>> Loops(Cells cells)
    {
        var walked = new HashSet<(int, int)>();
        for (var y = 0; y < cells.Height; y++)
            for (var x = 0; x < cells.Width; x++)
                if (cells[x, y] && !cells[x, y - 1] && !walked.Contains((x, y))) yield return Walk(cells, x, y, walked);
    }

    /// <summary>Follows the cell edges, keeping opaque cells on the right, and returns the corners.</summary>
    static List<Vector2> Walk(Cells cells, int startX, int startY, HashSet<(int, int)> walked)
    {
        var turns = new List<Vector2>();
        var (x, y, stepX, stepY) = (startX, startY, 1, 0);
        do
        {
            if (stepX == 1) walked.Add((x, y));
            (x, y) = (x + stepX, y + stepY);
            var (leftX, leftY) = (stepY, -stepX);
            if (cells.Ahead(x, y, stepX, stepY, leftX, leftY)) (stepX, stepY) = (leftX, leftY);
            else if (cells.Ahead(x, y, stepX, stepY, -leftX, -leftY)) continue;
            else (stepX, stepY) = (-leftX, -leftY);
            turns.Add(new(x, y));
        }
        while (x != startX || y != startY || stepX != 1);
        return turns;
    }

    /// <summary>Simplifies a loop (Douglas-Peucker), after splitting it at the point farthest from its start.</summary>
    static Vector2[] Simplify(List<Vector2> loop)
    {
        var far = 0;
        for (var i = 1; i < loop.Count; i++)
            if (Vector2.DistanceSquared(loop[0], loop[i]) > Vector2.DistanceSquared(loop[0], loop[far])) far = i;
        var kept = new List<Vector2>();
        Keep(loop, 0, far, kept);
        Keep(loop, far, loop.Count, kept);
        return [.. kept];
    }

    static void Keep(List<Vector2> loop, int from, int to, List<Vector2> kept)
    {
        var (start, end) = (loop[from], loop[to % loop.Count]);
        var (farthest, distance) = (from, Tolerance);
        for (var i = from + 1; i < to; i++)
            if (DistanceToLine(loop[i], start, end) is var off && off > distance) (farthest, distance) = (i, off);
        if (farthest == from) kept.Add(start);
        else
        {
            Keep(loop, from, farthest, kept);
            Keep(loop, farthest, to, kept);
        }
    }

    static float DistanceToLine(Vector2 point, Vector2 start, Vector2 end)
    {
        var line = end - start;
        var share = line == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - start, line) / line.LengthSquared(), 0, 1);
        return Vector2.Distance(point, start + line * share);
    }

    /// <summary>The grid of opaque pixels. Cells outside the grid count as transparent.</summary>
    sealed class Cells(SKBitmap picture)
    {
        readonly bool[] opaque = Array.ConvertAll(picture.Pixels, pixel => pixel.Alpha >= Opaque);

        public int Width { get; } = picture.Width;
        public int Height { get; } = picture.Height;

        public bool this[int x, int y] => x >= 0 && y >= 0 && x < Width && y < Height && opaque[y * Width + x];

        /// <summary>Whether the cell ahead of a corner, on the given side of the walking direction, is opaque.</summary>
        public bool Ahead(int x, int y, int stepX, int stepY, int sideX, int sideY) =>
            this[x + (stepX + sideX - 1) / 2, y + (stepY + sideY - 1) / 2];
    }
}
