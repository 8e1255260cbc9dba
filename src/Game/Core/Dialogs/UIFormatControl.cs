namespace Game;

public enum UIGenericDataAlignment { Default, Center, Left, Right }

static class UIGenericDataAlignmentExtensions
{
    /// <summary>The position within a layout, from 0 (left) to 1 (right); null for Default.</summary>
    public static float? Fraction(this UIGenericDataAlignment alignment) => alignment switch
    {
        UIGenericDataAlignment.Left => 0,
        UIGenericDataAlignment.Center => 0.5f,
        UIGenericDataAlignment.Right => 1,
        _ => null,
    };
}

/// <summary>The currency in which an empty sum is shown.</summary>
public enum PreferableCurrency { Default, Premium, Ingame, Festive, Lixi }

/// <summary>Formatting of a text that contains amounts. Unset values fall back to the defaults of the control that shows the text.</summary>
public sealed record UIFormatControl
{
    public UIGenericDataAlignment alignment { get; set; }
    public float fontSize { get; set; }
    public string? diamondFormat { get; set; }
    public string? coinFormat { get; set; }
    public string? festiveFormat { get; set; }
    public string? lixiFormat { get; set; }
    public string? experienceFormat { get; set; }

    /// <summary>Whether amounts are truncated to whole numbers before formatting.</summary>
    public bool truncateValue { get; set; } = true;
    public string? seasonedEventCode { get; set; }
    public PreferableCurrency preferableCurrency { get; set; }
}
