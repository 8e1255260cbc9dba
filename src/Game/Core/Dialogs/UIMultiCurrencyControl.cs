namespace Game;

/// <summary>
/// Keeps the text on its object, or the first one in it, at a sum of money: <c>PriceTag("{gem} 3")[new UIMultiCurrencyControl()]</c>.
/// </summary>
public sealed class UIMultiCurrencyControl : AmountControl
{
    /// <summary>Without a sum it shows nothing.</summary>
    public void Setup(MultiCurrency? sum, UIFormatControl? control = null) => Show(sum?.Leading(control) ?? "", control);
}

/// <summary>The same for experience.</summary>
public sealed class UIExperienceControl : AmountControl
{
    /// <summary>What is no number counts as 0.</summary>
    public void Setup(string exp, UIFormatControl? control = null) =>
        Show(Money.Experience(MultiCurrencyExtensions.ToNumber(exp) ?? 0, control), control);
}

/// <summary>An amount with its sign, and sometimes a few words behind it.</summary>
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
