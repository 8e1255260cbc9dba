using SkiaSharp;

namespace Game;

/// <summary>The picture numbers of a crest's layers; 0 omits a layer.</summary>
public readonly record struct CrestLook(int Shape, int Texture, int Accessory, int Emblem, bool HasShade = true);

/// <summary>Draws a school's crest: the texture masked to the shape, then the shade, outline, emblem and accessory.</summary>
public static class CrestPicture
{
    const float Width = 256;

    static readonly SKPaint Cut = new() { BlendMode = SKBlendMode.DstIn };

    public static Picture Of(CrestLook look) => Picture.Painted($"{look}", Width, Width, canvas =>
    {
        var area = SKRect.Create(Width, Width);
        Part(look.Texture, "Textures").Draw(canvas, area);
        canvas.SaveLayer(area, Cut);
        Part(look.Shape, "Masks").Draw(canvas, area);
        canvas.Restore();

        Part(look.HasShade ? look.Shape : 0, "Gradients").Draw(canvas, area);
        Part(look.Shape, "Shapes").Draw(canvas, area);
        Part(look.Emblem, "Emblems").Draw(canvas, SKRect.Inflate(area, -0.29f * Width, -0.29f * Width));
        Part(look.Accessory, "Accessories", $".{look.Shape}").Draw(canvas, area);
    });

    static Image Part(int kind, string folder, string variant = "") =>
        new(kind == 0 ? null : Art.Find($"Visuals/Crest/{folder}/Sprites/{kind}{variant}"));
}
