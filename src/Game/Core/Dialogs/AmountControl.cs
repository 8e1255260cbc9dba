namespace Game;

/// <summary>Shows an amount as one text of three parts: a sign, a number and a trailing text.</summary>
public abstract class AmountControl : FormattedText
{
    Amount amount = new(null, "");
    string trailingText = "";
    UIFormatControl? format;

    /// <summary>Shows a text right after the number, until the next amount is set up.</summary>
    public void SetTrailingText(string text, UIFormatControl? control = null)
    {
        (trailingText, format) = (text, control);
        TurnComponents(true, true, true);
    }

    /// <summary>Shows or hides each of the three parts.</summary>
    public void TurnComponents(bool sign, bool value, bool trail) =>
        Write($"{new Amount(sign ? amount.Sign : null, value ? amount.Value : "")}{(trail ? trailingText : "")}", format);

    protected void Show(Amount? shown, UIFormatControl? control)
    {
        (amount, format) = (shown ?? new(null, ""), control);
        TurnComponents(true, true, false);
    }

    protected static Amount Format(Picture? sign, double value, string numberFormat, UIFormatControl? control) =>
        new(sign, Numbers.Write(control is { truncateValue: true } ? Math.Truncate(value) : value, numberFormat));

    /// <summary>A sign and a formatted number. Its text form is markup, such as "{coin} 1 200".</summary>
    public sealed record Amount(Picture? Sign, string Value)
    {
        public override string ToString() => Sign is null ? Value : $"{Skin.IconMarkup(Sign)} {Value}".TrimEnd();
    }
}
