namespace Game;

public static class Power
{
    /// <summary>Names the number, such as "Power 32", so that it does not look like a gain.</summary>
    public static Term Named(double power) => Terms.Screens.ShopWindow_PowerText.With(Shown(power));

    /// <summary>The number beside its picture.</summary>
    public static Term Shown(double power) => $"{{power}} {power.Grouped()}";

    /// <summary>By how much the shown number rises: from 48.4 to 72.9 it is 25.</summary>
    public static double Rise(double before, double now) => Whole(now) - Whole(before);

    /// <summary>"+5", with the picture of power.</summary>
    public static Term Gain(double power) => $"{{power}} +{power.Grouped()}";

    /// <summary>For lists of players, where it is only compared: "21", "1.2K" above 999 and "1.2M" above 999 999, beside its picture.</summary>
    public static Term Short(double power) => "{power} " + power switch
    {
        > 999_999 => Numbers.Write(power / 1_000_000, "F1") + "M",
        > 999 => Numbers.Write(power / 1000, "F1") + "K",
        _ => power.Grouped(),
    };

    static double Whole(double power) => Math.Round(power, MidpointRounding.AwayFromZero);
}
