using System.Numerics;

namespace Game;

/// <summary>One row of a <see cref="UIGenericDataControlBlock"/>. Shows a text, a sum of money or an amount of experience.</summary>
public sealed class UIGenericData : PoolObjectTemplate
{
    public required UITextControl text { get; init; }
    public required UIMultiCurrencyControl multiCurrency { get; init; }
    public required UIExperienceControl experience { get; init; }

    StackLayout layoutGroup => field ??= Owner.Get<StackLayout>();

    public void Setup(string message, UIFormatControl? control) => Show(text, control).Setup(message, control);

    public void Setup(MultiCurrency sum, UIFormatControl? control) => Show(multiCurrency, control).Setup(sum, control);

    public void ExperienceSetup(string exp, UIFormatControl? control) => Show(experience, control).Setup(exp, control);

    /// <summary>Does nothing unless the row shows a sum of money.</summary>
    public void SetTrailingText(string trailingText, UIFormatControl? control)
    {
        if (multiCurrency.Owner.Active) Show(multiCurrency, control).SetTrailingText(trailingText, control);
    }

    public void SetAlignment(UIGenericDataAlignment alignment) => layoutGroup.Along = alignment.Fraction() ?? layoutGroup.Along;

    public void ForceFullScale() => Transform.LocalScale = Vector3.One;

    /// <summary>Sets the row's width, at which its text wraps, and the style of that text.</summary>
    public void SetLook(float width, TextStyle style)
    {
        Transform.SizeDelta = Transform.SizeDelta with { X = width };
        text.Transform.SizeDelta = text.Transform.SizeDelta with { X = width };
        (text.textValue.Style, text.defaultFontSize) = (style, style.Size);
    }

    T Show<T>(T shown, UIFormatControl? control) where T : FormattedText
    {
        foreach (var child in Owner.Children) child.Active = child == shown.Owner;
        SetAlignment(control?.alignment ?? UIGenericDataAlignment.Center);
        ForceFullScale();
        return shown;
    }
}
