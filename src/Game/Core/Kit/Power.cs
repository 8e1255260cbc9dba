namespace Game;

public static class Power
{
    /// <summary>Names the number, such as "Power 32", so that it does not look like a gain.</summary>
    public static Term Named(double power) => Terms.Screens.ShopWindow_PowerText.With($"{{power}} {power.Grouped()}");

    /// <summary>"+5", with the picture of power.</summary>
    public static Term Gain(double power) => $"{{power}} +{power.Grouped()}";

    /// <summary>Formats a power with one decimal: "1.2K" above 999, "1.2M" above 999 999, without a suffix below.</summary>
    public static string Short(double power) => power switch
    {
        > 999_999 => Write(power / 1_000_000, "M"),
        > 999 => Write(power / 1000, "K"),
        _ => Write(power, ""),
    };

    static string Write(double amount, string suffix) => Numbers.Write(amount, "F1") + suffix;
}
