namespace Game;

public enum UIGenericDataAlignment { Default, Center, Left, Right }

/// <summary>The currency in which "nothing" is shown.</summary>
public enum PreferableCurrency { Default, Premium, Ingame, Festive, Lixi }

/// <summary>How a text with amounts in it is to look. What is left out is decided by whoever shows it.</summary>
public sealed record UIFormatControl
{
    public UIGenericDataAlignment alignment { get; set; }
    public float fontSize { get; set; }
    public string? diamondFormat { get; set; }
    public string? coinFormat { get; set; }
    public string? festiveFormat { get; set; }
    public string? lixiFormat { get; set; }
    public string? experienceFormat { get; set; }

    /// <summary>Cuts the fraction off.</summary>
    public bool truncateValue { get; set; } = true;
    public string? seasonedEventCode { get; set; }
    public PreferableCurrency preferableCurrency { get; set; }
}
