using SkiaSharp;

namespace Engine;

/// <summary>
/// Caches everything behind the front-most dark backdrop as a bitmap, which is redrawn only every sixth frame. Used only without a GPU.
/// </summary>
sealed class DimmedBackground(Display display) : IDisposable
{
    const int FramesPerRefresh = 6;

    /// <summary>Least alpha of a backdrop whose background is cached. Through a lighter one the low frame rate would show.</summary>
    const byte MinBackdropAlpha = 128;

    readonly SKBitmap pixels = new();
    SKCanvas? canvas;
    SKImage? picture;
    Backdrop? backdrop;
    int age;

    /// <summary>Draws the whole frame using the cache. Returns false, having drawn nothing, if the cache does not apply.</summary>
    public bool TryDraw(SKCanvas target)
    {
        if (target.Context is not null || PictureCopies.AtOnce || FindBackdrop(out var canvasIndex) is not { } found) return false;
        var hasSize = pixels.Width == display.Size.Width && pixels.Height == display.Size.Height;
        if (!hasSize) Resize();
        if (found != backdrop || ++age == FramesPerRefresh || !hasSize)
        {
            (backdrop, age) = (found, 0);
            Refresh(canvas!, canvasIndex);
        }
        target.DrawImage(picture, 0, 0, SKSamplingOptions.Default, Brush.Plain(255));
        DrawSide(target, canvasIndex, isFront: true);
        for (var i = canvasIndex + 1; i < display.Canvases.Count; i++) display.Canvases[i].Draw(target);
        return true;
    }

    /// <summary>Finds the front-most dark backdrop that has finished fading in, and the index of its canvas.</summary>
    Backdrop? FindBackdrop(out int canvasIndex)
    {
        for (canvasIndex = display.Canvases.Count - 1; canvasIndex >= 0; canvasIndex--)
            if (display.Canvases[canvasIndex].Owner is { IsShown: true } item && FindBackdrop(item) is { } found) return found;
        return null;
    }

    static Backdrop? FindBackdrop(SceneObject item)
    {
        if (!item.Active || item.Hidden || item.Transform.IsFlat || item.Opacity < 1) return null;
        for (var i = item.ChildList.Count - 1; i >= 0; i--)
            if (FindBackdrop(item.ChildList[i]) is { } found) return found;
        return item.Find<Backdrop>() is { Visible: true, Color.Alpha: >= MinBackdropAlpha } dark ? dark : null;
    }

    void Refresh(SKCanvas canvas, int canvasIndex)
    {
        canvas.Clear(SKColors.Black);
        display.World.Draw(canvas);
        for (var i = 0; i < canvasIndex; i++) display.Canvases[i].Draw(canvas);
        DrawSide(canvas, canvasIndex, isFront: false);
    }

    void Resize()
    {
        picture?.Dispose();
        canvas?.Dispose();
        pixels.TryAllocPixels(new SKImageInfo(display.Size.Width, display.Size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        canvas = new SKCanvas(pixels);
        // The image shares the bitmap's changing pixels. That is safe while it is drawn unscaled, because Skia then caches nothing.
        picture = SKImage.FromPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
    }

    void DrawSide(SKCanvas canvas, int canvasIndex, bool isFront)
    {
        display.Canvases[canvasIndex].Enter(canvas);
        DrawSide(canvas, display.Canvases[canvasIndex].Owner, isFront);
        canvas.Restore();
    }

    /// <summary>Draws the graphics either in front of the backdrop or behind it. The backdrop itself counts as behind.</summary>
    void DrawSide(SKCanvas canvas, SceneObject item, bool isFront)
    {
        canvas.Save();
        canvas.Concat(item.Transform.LocalMatrix.ToCanvas());
        var (area, isPast) = (item.Transform.Area, false);
        foreach (var component in item.ComponentList)
        {
            if (component is not Graphic graphic) continue;
            if (isPast == isFront) graphic.TryDraw(canvas, area);
            isPast |= graphic == backdrop;
        }
        if (item.ClipsChildren) canvas.ClipRect(area);
        foreach (var child in item.ChildList)
        {
            if (!isPast && backdrop!.Owner.IsWithin(child))
            {
                DrawSide(canvas, child, isFront);
                isPast = true;
            }
            else if (isPast == isFront) canvas.Draw(child);
        }
        canvas.Restore();
    }

    public void Dispose()
    {
        picture?.Dispose();
        canvas?.Dispose();
        pixels.Dispose();
    }
}
