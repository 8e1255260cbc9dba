namespace Game;

/// <summary>A text that takes size and alignment from a format, and its own ones where the format has no wish.</summary>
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
