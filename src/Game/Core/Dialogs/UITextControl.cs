namespace Game;

/// <summary>Writes to the first text on or below its object, with the font size and alignment of a format.</summary>
public abstract class FormattedText : GameComponent
{
    TextAlign defaultAlign;

    public Text textValue => field ??= Owner.All<Text>().First();

    /// <summary>The font size when the format sets none; by default the size that the text has in its view.</summary>
    public float defaultFontSize { get; set; }

    protected void Write(Term message, UIFormatControl? control)
    {
        textValue.Content = message;
        textValue.Style = textValue.Style with { Size = control is { fontSize: > 0 } ? control.fontSize : defaultFontSize };
        textValue.Align = control?.alignment switch
        {
            UIGenericDataAlignment.Left => TextAlign.Left,
            UIGenericDataAlignment.Center => TextAlign.Center,
            UIGenericDataAlignment.Right => TextAlign.Right,
            _ => defaultAlign,
        };
    }

    protected override void Created()
    {
        defaultAlign = textValue.Align;
        if (defaultFontSize == 0) defaultFontSize = textValue.Style.Size;
    }
}

/// <summary>Shows a message without amounts.</summary>
public sealed class UITextControl : FormattedText
{
    public void Setup(Term message, UIFormatControl? control = null) => Write(message, control);
}
