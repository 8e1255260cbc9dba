namespace Game;

/// <summary>Writes to a text with a format's font size and alignment, falling back to the text's original ones.</summary>
sealed class FormattedText(Text text)
{
    readonly TextStyle ownStyle = text.Style;
    readonly TextAlign ownAlign = text.Align;

    public void Write(Term words, UIFormatControl? format)
    {
        var style = format is { fontSize: > 0 } ? ownStyle with { Size = format.fontSize } : ownStyle;
        var align = format?.alignment switch
        {
            UIGenericDataAlignment.Left => TextAlign.Left,
            UIGenericDataAlignment.Center => TextAlign.Center,
            UIGenericDataAlignment.Right => TextAlign.Right,
            _ => ownAlign,
        };
        if (style != text.Style) text.Style = style;
        if (align != text.Align) text.Align = align;
        text.Content = words;
    }
}
