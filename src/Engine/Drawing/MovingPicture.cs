/*
 * Draws rotated or animated pictures by one of two routes, chosen by whether the canvas has a GPU
 * context. Without one, DrawMoving fills two textured triangles per picture through SoftTriangles,
 * with textures from PictureCopies, and then puts the finished result on the canvas at the given
 * opacity. With one, DrawOnGpu has Skia draw the images under each picture's matrix. On both
 * routes a picture's Place applies first and the canvas matrix after it, and later pictures cover
 * earlier ones.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A rotated or animated picture, drawn at subpixel positions and without a cached copy for each size.</summary>
/// <param name="Area">The rectangle of the pixels before <paramref name="Place"/> is applied.</param>
/// <param name="IsFrame">Draws the picture nine-sliced.</param>
readonly record struct MovingPicture(Picture Picture, SKRect Area, Matrix3x2 Place, SKColor Tint, bool IsFrame = false);

static class MovingPictures
{
    public static void DrawRotated(this SKCanvas canvas, in MovingPicture picture, byte opacity) =>
        canvas.DrawMoving(new ReadOnlySpan<MovingPicture>(in picture), opacity);

    /// <summary>Draws the pictures back to front as one layer, so that they don't show through each other when faded.</summary>
    public static void DrawMoving(this SKCanvas canvas, ReadOnlySpan<MovingPicture> pictures, byte opacity)
    {
        // The check for an empty span must come first, because PixelsOf reads the first picture
        // unconditionally.
        if (opacity == 0 || pictures.Length == 0) return;
        var view = canvas.TotalMatrix.ToMatrix3x2();
        var bounds = SKRectI.Intersect(PixelsOf(pictures, view), canvas.DeviceClipBounds);
        if (bounds.IsEmpty) return;
        if (canvas.Context is null)
        {
            SoftTriangles.Begin(bounds);
            foreach (ref readonly var picture in pictures) Fill(picture, picture.Place * view);
            SoftTriangles.DrawOn(canvas, Brush.Plain(opacity));
        }
        else DrawOnGpu(canvas, pictures, opacity);
    }

    static SKRectI PixelsOf(ReadOnlySpan<MovingPicture> pictures, Matrix3x2 view)
    {
        var all = PixelsOf(pictures[0], view);
        foreach (ref readonly var picture in pictures[1..]) all.Union(PixelsOf(picture, view));
        // The extra pixel and the outward rounding leave room for the half texel by which Fill
        // widens each picture.
        return SKRectI.Ceiling(SKRect.Inflate(all, 1, 1), outwards: true);
    }

    static SKRect PixelsOf(in MovingPicture picture, Matrix3x2 view) => (picture.Place * view).ToMatrix().MapRect(picture.Area);

    static void Fill(in MovingPicture picture, Matrix3x2 place)
    {
        var (area, tint) = (picture.Area, picture.Tint);
        if (tint.Alpha == 0) return;
        // Length of the transformed x axis, so a rotation doesn't change it: a quarter turn at
        // double size has M11 = 0 and M12 = 2, which gives 2.
        var scale = float.Hypot(place.M11, place.M12);
        var texture = PictureCopies.TextureOf(
            picture.IsFrame ? FrameTexture(picture.Picture, area, scale) : Rendition.ForTexture(picture.Picture, area.Width * scale));
        // The area spans all but the outermost texel on each side, so it grows by half a texel per
        // side to match corners at texel centres. With an area 100 wide and a texture 102 wide, it
        // becomes 101 wide and runs over texels 0.5 to 101.5, still one unit per texel.
        area.Inflate(area.Width / (texture.Width - 2) / 2, area.Height / (texture.Height - 2) / 2);
        var (right, bottom) = (texture.Width - 0.5f, texture.Height - 0.5f);
        var (a, b) = (At(area.Left, area.Top, 0.5f, 0.5f), At(area.Right, area.Top, right, 0.5f));
        var (c, d) = (At(area.Right, area.Bottom, right, bottom), At(area.Left, area.Bottom, 0.5f, bottom));
        SoftTriangles.Fill(texture, a, b, c);
        SoftTriangles.Fill(texture, a, c, d);

        Corner At(float x, float y, float u, float v) => new(Vector2.Transform(new(x, y), place), new(u, v), tint);
    }

    static Rendition FrameTexture(Picture picture, SKRect area, float scale) =>
        new(picture, (int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale)) { FrameScale = scale, IsTexture = true };

    static void DrawOnGpu(SKCanvas canvas, ReadOnlySpan<MovingPicture> pictures, byte opacity)
    {
        // Only several faded pictures need a layer. A single one takes the opacity in its tint
        // instead: alpha 200 at opacity 128 becomes 100. Either branch saves once, which the last
        // Restore undoes.
        if (opacity < 255 && pictures.Length > 1) canvas.SaveLayer(Brush.Plain(opacity));
        else canvas.Save();
        foreach (var (picture, area, place, color, isFrame) in pictures)
        {
            var tint = pictures.Length > 1 ? color : color.WithAlpha((byte)(color.Alpha * opacity / 255));
            canvas.Save();
            canvas.Concat(place.ToMatrix());
            if (isFrame) canvas.DrawTurnedFrame(picture, area, tint);
            else canvas.DrawImage(picture.Image, area, Brush.Smooth, Brush.Tinted(tint));
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <summary>Skia draws turned nine-slice pictures with jagged edges, so a copy of the whole frame is turned as soon as there is one.</summary>
    static void DrawTurnedFrame(this SKCanvas canvas, Picture picture, SKRect area, SKColor tint)
    {
        var scale = float.Hypot(canvas.TotalMatrix.ScaleX, canvas.TotalMatrix.SkewY);
        // Find returns null until the copy is rendered, and the nine-patch is drawn meanwhile.
        if (PictureCopies.Find(FrameTexture(picture, area, scale) with { IsTexture = false }) is { } copy)
            canvas.DrawImage(copy, area, Brush.Smooth, Brush.Tinted(tint));
        else canvas.DrawImageNinePatch(picture.Image, picture.Middle, area, SKFilterMode.Linear, Brush.Tinted(tint));
    }
}
