using SkiaSharp;

namespace Engine;

public enum TextAlign { Left, Center, Right }

/// <summary>Font, size, colour and outline of a text. Derive variants with <c>style with { Size = 30 }</c>.</summary>
public sealed record TextStyle(FontFace Face, float Size, SKColor Color)
{
    /// <summary>The colour of the outline around the letters; transparent for none.</summary>
    public SKColor Outline { get; init; }
    public float OutlineWidth { get; init; }

    /// <summary>The line height as a multiple of <see cref="Size"/>.</summary>
    public float LineHeight { get; init; } = 1.3f;

    /// <summary>Pictures for <c>{name}</c> in the text.</summary>
    public IReadOnlyDictionary<string, Picture>? Icons { get; init; }

    internal float LineSize => Size * LineHeight;
    internal float PictureSize => Size * 1.5f;
}
