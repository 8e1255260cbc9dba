namespace Game;

/// <summary>Shows an amount of experience in the first text on or below its object.</summary>
public sealed class UIExperienceControl : AmountControl
{
    public Picture experienceSign { get; init; } = Art.Ui.Kit.Star;
    public string experienceFormat { get; init; } = Money.Whole;

    /// <summary>A string that is not a number is shown as 0.</summary>
    public void Setup(string exp, UIFormatControl? control = null) => Show(Format(exp, control), control);

    public Amount Format(string exp, UIFormatControl? control) =>
        Format(experienceSign, MultiCurrencyExtensions.ToNumber(exp) ?? 0, control?.experienceFormat ?? experienceFormat, control);
}
