using SkiaSharp;

namespace Engine;

/// <summary>How a background picture fills a window of another aspect ratio.</summary>
public enum Surroundings
{
    None,

    /// <summary>Its edges are stretched.</summary>
    Stretched,

    /// <summary>It is mirrored on the left and right, and its edges are stretched above and below.</summary>
    Mirrored,

    /// <summary>It is mirrored on the left and right, and drawn larger in a higher window. Nothing may depend on a place in the picture.</summary>
    Enlarged
}

static class SurroundingsDrawing
{
    extension(Surroundings surroundings)
    {
        /// <param name="area">The area of the picture itself.</param>
        public SKRect Reach(SKRect area) =>
            surroundings == Surroundings.None ? area : SKRect.Inflate(area, 2 * area.Width, 4 * area.Height);

        /// <summary>Draws the picture and what surrounds it, as far as can be seen.</summary>
        public void Draw(SKCanvas canvas, Picture picture, SKRect area, SKColor tint)
        {
            if (surroundings == Surroundings.None)
            {
                canvas.DrawPicture(picture, area, tint);
                return;
            }
            var pixel = 1 / Math.Abs(canvas.TotalMatrix.ScaleX);
            var seen = SKRect.Inflate(canvas.LocalClipBounds, -pixel, -pixel); // Skia adds a pixel on each side
            if (surroundings == Surroundings.Enlarged) area = Enlarge(area, seen);
            canvas.DrawPicture(picture, area, tint);
            var (width, height) = (picture.PixelSize.Width, picture.PixelSize.Height);

            // The last row or column but one, because the outermost may be half transparent
            Stretch(SKRectI.Create(0, 1, width, 1), area with { Top = seen.Top, Bottom = area.Top });
            Stretch(SKRectI.Create(0, height - 2, width, 1), area with { Top = area.Bottom, Bottom = seen.Bottom });
            if (surroundings == Surroundings.Stretched)
            {
                Stretch(SKRectI.Create(1, 0, 1, height), area with { Left = seen.Left, Right = area.Left });
                Stretch(SKRectI.Create(width - 2, 0, 1, height), area with { Left = area.Right, Right = seen.Right });
            }
            else
            {
                if (area.Left - seen.Left > pixel / 2) DrawMirrored(canvas, picture, area, area.Left, tint);
                if (seen.Right - area.Right > pixel / 2) DrawMirrored(canvas, picture, area, area.Right, tint);
            }

            void Stretch(SKRectI part, SKRect over)
            {
                if (over is { Width: > 0, Height: > 0 }) canvas.DrawPart(picture, part, over, tint);
            }
        }
    }

    /// <summary>Scales the area about its middle until nothing above or below it is seen.</summary>
    static SKRect Enlarge(SKRect area, SKRect seen)
    {
        var scale = 2 * Math.Max(area.MidY - seen.Top, seen.Bottom - area.MidY) / area.Height;
        return scale < 1.01f ? area : SKRect.Inflate(area, area.Width * (scale - 1) / 2, area.Height * (scale - 1) / 2);
    }

    static void DrawMirrored(SKCanvas canvas, Picture picture, SKRect area, float edge, SKColor tint)
    {
        canvas.Save();
        canvas.Scale(-1, 1, edge, 0);
        canvas.DrawPicture(picture, area, tint);
        canvas.Restore();
    }
}
