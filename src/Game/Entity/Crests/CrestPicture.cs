using SkiaSharp;

namespace Game;

/// <summary>Draws a school's crest: the texture cut to the shape, then shade, outline, emblem and accessory. Parts without a picture are left out.</summary>
public static class CrestPicture
{
    const float Width = 256;

    static readonly SKPaint Cut = new() { BlendMode = SKBlendMode.DstIn };

    public static Picture Of(SchoolCrest crest)
    {
        var elements = crest.ToArray();
        return Picture.Painted($"Crest {string.Join('.', elements.Select(element => element.Kind))}", Width, Width, canvas =>
        {
            // Painted at first sight, when the crest in the editor may already be another.
            var painted = SchoolCrest.FromArray(elements);
            var area = SKRect.Create(Width, Width);
            Draw(EntityPaths.TextureSpritePath(painted.TexturePart), area);
            canvas.SaveLayer(area, Cut);
            Draw(EntityPaths.MaskSpritePath(painted.MaskPart), area);
            canvas.Restore();

            Draw(EntityPaths.GradientSpritePath(painted.GradientPart), area);
            Draw(EntityPaths.ShapeSpritePath(painted.ShapePart), area);
            Draw(EntityPaths.EmblemSpritePath(painted.EmblemPart), SKRect.Inflate(area, -0.29f * Width, -0.29f * Width));
            Draw(EntityPaths.AccessorySpritePath(painted.AccessoryPart), area);

            void Draw(string path, SKRect place)
            {
                if (Picture.Find(path) is { } part) new Image(part).Draw(canvas, place);
            }
        });
    }
}

public static partial class Kit
{
    /// <summary>A crest that never changes. That of a school is shown by <see cref="EntityPresentationSchoolCrestUI"/>.</summary>
    public static SceneObject Crest(SchoolCrest crest, float width) => Image(CrestPicture.Of(crest), width);
}
