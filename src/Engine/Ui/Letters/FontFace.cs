using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>A font file, loaded on first use, with fallback faces for the letters it lacks.</summary>
public sealed class FontFace(string file)
{
    static readonly Buffer Letters = new();

    readonly Dictionary<(float Size, bool IsBold, bool IsSlanted), SKFont> fonts = [];
    readonly Dictionary<Rune, FontFace> facesByLetter = [];
    (SKTypeface Typeface, Font Shaper)? opened;

    public static string Folder { get; set; } = Path.Combine(AppContext.BaseDirectory, "Assets", "Fonts");

    /// <summary>The fallback faces, tried in order for letters that this face lacks.</summary>
    public IReadOnlyList<FontFace> Others { get; init; } = [];

    /// <summary>Starts Skia's scan of the system fonts in the background. Otherwise the scan delays the first font by a third of a second.</summary>
    public static void Prepare() => Task.Run(static () => SKFontManager.Default);

    public SKFont At(float size) => At(size, isBold: false, isSlanted: false);

    internal SKFont At(float size, bool isBold, bool isSlanted)
    {
        if (!fonts.TryGetValue((size, isBold, isSlanted), out var font))
            fonts[(size, isBold, isSlanted)] = font = new SKFont(Opened.Typeface, size)
            {
                Subpixel = true,
                LinearMetrics = true,
                Hinting = SKFontHinting.None,
                Edging = SKFontEdging.Antialias,
                Embolden = isBold,
                SkewX = isSlanted ? -0.2f : 0,
            };
        return font;
    }

    /// <summary>Returns the face to draw a letter with: this one, or the first fallback that has the letter's base character.</summary>
    internal FontFace FaceFor(ReadOnlySpan<char> letter)
    {
        if (letter[0] is >= ' ' and < '\x7f' or Markup.PictureLetter && letter.Length == 1) return this;
        Rune.DecodeFromUtf16(letter, out var rune, out _);
        if (Rune.GetUnicodeCategory(rune) is UnicodeCategory.Format or UnicodeCategory.Control) return this;
        if (!facesByLetter.TryGetValue(rune, out var found))
            facesByLetter[rune] = found = Has(rune) ? this : Others.FirstOrDefault(face => face.Has(rune)) ?? this;
        return found;
    }

    /// <summary>Shapes text into glyphs, with ligatures, marks and kerning. The buffer is valid until the next call.</summary>
    internal Buffer Shape(ReadOnlySpan<char> letters, bool isRightToLeft)
    {
        Letters.ClearContents();
        Letters.AddUtf16(letters);
        Letters.GuessSegmentProperties();
        Letters.Direction = isRightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        Opened.Shaper.Shape(Letters);
        return Letters;
    }

    internal float WidthOf(ReadOnlySpan<char> letters, float size, bool isRightToLeft)
    {
        var width = 0;
        foreach (var glyph in Shape(letters, isRightToLeft).GetGlyphPositionSpan()) width += glyph.XAdvance;
        return width * size / UnitsPerEm;
    }

    bool Has(Rune letter) => At(UnitsPerEm).ContainsGlyph(letter.Value);

    internal int UnitsPerEm => Opened.Typeface.UnitsPerEm;

    (SKTypeface Typeface, Font Shaper) Opened => opened ??= Open(Path.Combine(Folder, file)) ?? OpenAnother();

    static (SKTypeface, Font)? Open(string path) =>
        SKTypeface.FromFile(path) is { } typeface ? (typeface, new Font(new Face(Read(path), 0))) : null;

    /// <summary>HarfBuzz does not find the file itself on Windows if the path has letters that the system's code page lacks.</summary>
    static unsafe Blob Read(string path)
    {
        var content = File.ReadAllBytes(path);
        fixed (byte* first = content) return new((nint)first, content.Length, MemoryMode.Duplicate);
    }

    /// <summary>Logs that this font cannot be loaded, and loads any other in its place.</summary>
    (SKTypeface, Font) OpenAnother()
    {
        Log.Error($"The font '{file}' is missing or broken, another one stands in for it");
        return Directory.EnumerateFiles(Folder, "*.ttf").Order().Select(Open).First(static font => font is not null)!.Value;
    }
}
