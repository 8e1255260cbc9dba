namespace Game;

/// <summary>Shows a sum of money in the first text on or below its object: <c>PriceTag("{gem} 3")[new UIMultiCurrencyControl()]</c></summary>
public sealed class UIMultiCurrencyControl : AmountControl
{
    /// <summary>A null sum clears the text.</summary>
    public void Setup(MultiCurrency? sum, UIFormatControl? control = null) => Show(sum?.Leading(control) ?? "", control);
}

/// <summary>Shows an amount of experience in the first text on or below its object.</summary>
public sealed class UIExperienceControl : AmountControl
{
    /// <summary>A string that is not a number is shown as 0.</summary>
    public void Setup(string exp, UIFormatControl? control = null) =>
        Show(Money.Experience(MultiCurrencyExtensions.ToNumber(exp) ?? 0, control), control);
}

/// <summary>Shows an amount with its icon, optionally followed by text.</summary>
public abstract class AmountControl : Component
{
    FormattedText text = null!;
    string amount = "";

    public void SetTrailingText(string words, UIFormatControl? control = null) => text.Write(amount + words, control);

    protected override void Created() => text = new(Owner.All<Text>().First());

    protected void Show(string shown, UIFormatControl? control)
    {
        amount = shown;
        text.Write(amount, control);
    }
}
