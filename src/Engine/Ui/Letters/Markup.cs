using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>The formatting that markup gives to a run of letters. A picture takes the place of one letter.</summary>
readonly record struct Ink(SKColor? Color = null, bool IsBold = false, bool IsSlanted = false, Picture? Picture = null);

/// <summary>
/// Parses a text into plain letters and their formatting. <c>{coin}</c> is an icon of the style; <c>&lt;b&gt;</c>, <c>&lt;i&gt;</c> and
/// <c>&lt;color=#8c2350&gt;</c> apply until their closing tags. Anything else is literal text.
/// </summary>
sealed class Markup
{
    public const char PictureLetter = '\ufffc';

    const string ColorTag = "color=";

    /// <summary>No tag is longer. A text full of openings would otherwise be searched, and copied, to its end for each of them.</summary>
    const int MaxTagLength = 100;

    static readonly char[] Openings = ['{', '<'];

    readonly List<(int Start, Ink Ink)> inks = [(0, default)];
    readonly IReadOnlyDictionary<string, Picture>? pictures;

    public Markup(string text, IReadOnlyDictionary<string, Picture>? pictures, bool isOn)
    {
        this.pictures = pictures;
        Letters = isOn && text.IndexOfAny(Openings) >= 0 ? Read(text) : text;
    }

    public string Letters { get; }

    /// <summary>Returns the formatting at a letter and the index at which that formatting ends.</summary>
    public (Ink Ink, int End) At(int letter)
    {
        var i = inks.Count - 1;
        while (inks[i].Start > letter) i--;
        return (inks[i].Ink, i + 1 < inks.Count ? inks[i + 1].Start : Letters.Length);
    }

    string Read(string text)
    {
        var letters = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            var rest = text.AsSpan(i, Math.Min(MaxTagLength, text.Length - i));
            var end = text[i] switch { '{' => rest.IndexOf('}'), '<' => rest.IndexOf('>'), _ => -1 };
            if (end > 0 && TryApplyTag(text[i], rest[1..end], letters)) i += end;
            else letters.Append(text[i]);
        }
        return letters.ToString();
    }

    bool TryApplyTag(char opening, ReadOnlySpan<char> words, StringBuilder letters)
    {
        var ink = inks[^1].Ink;
        if (opening == '{')
        {
            if (pictures?.GetValueOrDefault(words.ToString()) is not { } picture) return false;
            Begin(ink with { Picture = picture }, letters.Length);
            Begin(ink, letters.Append(PictureLetter).Length);
            return true;
        }
        var isColor = SKColor.TryParse(words.StartsWith(ColorTag) ? words[ColorTag.Length..].ToString() : "", out var color);
        Ink? changed = words switch
        {
            "b" => ink with { IsBold = true },
            "/b" => ink with { IsBold = false },
            "i" => ink with { IsSlanted = true },
            "/i" => ink with { IsSlanted = false },
            "/color" => ink with { Color = null },
            _ => isColor ? ink with { Color = color } : null
        };
        if (changed is { } next) Begin(next, letters.Length);
        return changed is not null;
    }

    void Begin(Ink ink, int start)
    {
        if (inks[^1].Start == start) inks.RemoveAt(inks.Count - 1);
        inks.Add((start, ink));
    }
}
