using System.Globalization;

namespace Game;

/// <summary>
/// Sums inside of messages. <c>Terms.UI.ShopItem_BuyStoreItemMessage.With(price.ControlFormat())</c> puts the amounts
/// between two marks, and whatever shows messages makes a sign and a number of them. What players have written enters a
/// message as <c>Term.Plain(name)</c>, where it cannot pretend to be money.
/// </summary>
public static class MultiCurrencyExtensions
{
    public const string multiCurrencySeparator = "$&";
    public const char multiCurrencyPartsSeparator = '|';
    public const string experiencePartsSeparator = "EXP:";

    /// <summary>Between the marks numbers look the same in every language, for the player may change it meanwhile.</summary>
    static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    /// <summary>"$&amp;gems|coins|moons|acorns$&amp;", each number rounded to what the format shows.</summary>
    public static string ControlFormat(this MultiCurrency value, string? numberFormat = null)
    {
        IFormattable[] amounts = [value.Premium, value.Ingame, value.Festive, value.Lixi];
        return Marked(string.Join(multiCurrencyPartsSeparator, amounts.Select(amount => amount.ToString(FormatOr0(numberFormat), Plain))));
    }

    /// <summary>The same for experience.</summary>
    public static string ControlFormat(this ulong experienceValue, string? numberFormat = null) =>
        Marked(experiencePartsSeparator + experienceValue.ToString(FormatOr0(numberFormat), Plain));

    /// <summary>Words and sums in turn, words first and last.</summary>
    public static string[] ExtractControlParts(string controlString) => controlString.Split(multiCurrencySeparator);

    /// <summary>Null when these are not the numbers of a sum.</summary>
    public static MultiCurrency? ConvertToMultiCurrency(string controlString) =>
        controlString.Split(multiCurrencyPartsSeparator) is [var premium, var ingame, var festive, var lixi, ..]
        && ToNumber(premium) is { } gems && ToNumber(ingame) is { } coins && ToNumber(festive) is { } moons
        && decimal.TryParse(lixi, NumberStyles.Number, Plain, out var acorns)
            ? new(gems, coins, moons, acorns)
            : null;

    /// <summary>Null when this is no experience.</summary>
    public static string? ConvertToExperience(string controlString) =>
        controlString.Contains(experiencePartsSeparator) ? controlString.Replace(experiencePartsSeparator, "") : null;

    /// <summary>A number as it stands between the marks.</summary>
    public static double? ToNumber(string text) => double.TryParse(text, Plain, out var number) ? number : null;

    static string Marked(string amounts) => multiCurrencySeparator + amounts + multiCurrencySeparator;

    static string FormatOr0(string? numberFormat) => string.IsNullOrEmpty(numberFormat) ? "0" : numberFormat;
}
