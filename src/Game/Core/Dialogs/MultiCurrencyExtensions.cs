using System.Globalization;

namespace Game;

/// <summary>
/// Embeds sums of money in messages. <c>price.ControlFormat()</c> returns a control string, the amounts between two separators, which message
/// controls display as an icon and a number. Insert player-written text with <c>Term.Plain(name)</c>, so that it cannot be read as a control
/// string.
/// </summary>
public static class MultiCurrencyExtensions
{
    public const string multiCurrencySeparator = "$&";
    public const string multiCurrencyPartsSeparator = "|";
    public const string experiencePartsSeparator = "EXP:";

    const string defaultMultiCurrencyNumberFormat = "0", defaultExperienceNumberFormat = "0";

    static readonly string[] multiCurrencySeparators = [multiCurrencySeparator], multuCurrencyPartsSeparators = [multiCurrencyPartsSeparator];

    /// <summary>Control strings use the invariant culture, because the language may change between writing and parsing.</summary>
    static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;

    /// <summary>Returns the control string "$&amp;premium|ingame|festive|lixi$&amp;", each amount rounded by the number format.</summary>
    public static string ControlFormat(this MultiCurrency value, string? numberFormat = null)
    {
        IFormattable[] amounts = [value.Premium, value.Ingame, value.Festive, value.Lixi];
        var numbers = amounts.Select(amount => Write(amount, numberFormat, defaultMultiCurrencyNumberFormat));
        return WithSeparators(string.Join(multiCurrencyPartsSeparator, numbers));
    }

    /// <summary>Returns the control string "$&amp;EXP:amount$&amp;" for experience.</summary>
    public static string ControlFormat(this ulong experienceValue, string? numberFormat = null) =>
        WithSeparators(experiencePartsSeparator + Write(experienceValue, numberFormat, defaultExperienceNumberFormat));

    /// <summary>Splits a message into alternating text and control strings, beginning and ending with text.</summary>
    public static string[] ExtractControlParts(string controlString) => controlString.Split(multiCurrencySeparators, StringSplitOptions.None);

    /// <summary>Parses the four amounts of a control string; null if it is malformed.</summary>
    public static MultiCurrency? ConvertToMultiCurrency(string controlString) =>
        controlString.Split(multuCurrencyPartsSeparators, StringSplitOptions.None) is [var premium, var ingame, var festive, var lixi, ..]
        && ToNumber(premium) is { } premiumAmount && ToNumber(ingame) is { } ingameAmount && ToNumber(festive) is { } festiveAmount
        && decimal.TryParse(lixi, NumberStyles.Number, Invariant, out var lixiAmount)
            ? new(premiumAmount, ingameAmount, festiveAmount, lixiAmount)
            : null;

    /// <summary>The amount in an experience control string; null for any other string.</summary>
    public static string? ConvertToExperience(string controlString) =>
        controlString.Contains(experiencePartsSeparator) ? controlString.Replace(experiencePartsSeparator, "") : null;

    /// <summary>Parses one number of a control string; null if it is not a number.</summary>
    public static double? ToNumber(string text) => double.TryParse(text, Invariant, out var number) ? number : null;

    static string WithSeparators(string amounts) => multiCurrencySeparator + amounts + multiCurrencySeparator;

    static string Write(IFormattable amount, string? numberFormat, string defaultFormat) =>
        amount.ToString(string.IsNullOrEmpty(numberFormat) ? defaultFormat : numberFormat, Invariant);
}
