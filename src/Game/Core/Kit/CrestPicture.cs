using SkiaSharp;

namespace Game;

/// <summary>What a crest is made of, by the numbers of its pictures; 0 is nothing.</summary>
public readonly record struct CrestLook(int Shape, int Texture, int Accessory, int Emblem, bool HasShade = true);

/// <summary>A school's crest: a pattern cut to the shape, a shade, the rim, an emblem and an ornament.</summary>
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
