using System.Globalization;

namespace Engine;

/// <summary>
/// Number and date formats, which come from the game's texts because the system's culture data may not be installed. All languages group
/// thousands with a no-break space, so a point or comma is always a decimal separator.
/// </summary>
static class Cultures
{
    const string Blank = "\u00a0";

    /// <summary>Creates the culture that the current language's Language.json describes.</summary>
    public static CultureInfo Create()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        var (numbers, dates) = (culture.NumberFormat, culture.DateTimeFormat);
        numbers.NumberGroupSeparator = numbers.PercentGroupSeparator = numbers.CurrencyGroupSeparator = Blank;
        (dates.ShortTimePattern, dates.LongTimePattern) = ("HH:mm", "HH:mm:ss");
        dates.FirstDayOfWeek = DayOfWeek.Monday;
        try
        {
            numbers.NumberDecimalSeparator = numbers.PercentDecimalSeparator = numbers.CurrencyDecimalSeparator = Words("DecimalMark");
            numbers.PercentSymbol = Words("PercentSign");
            (dates.ShortDatePattern, dates.LongDatePattern, dates.MonthDayPattern) = (Words("ShortDate"), Words("LongDate"), Words("DateInYear"));
            (dates.DayNames, dates.AbbreviatedDayNames) = (Names("Days"), Names("ShortDays"));
            dates.MonthNames = dates.MonthGenitiveNames = [.. Names("Months"), ""];
            dates.AbbreviatedMonthNames = dates.AbbreviatedMonthGenitiveNames = [.. Names("ShortMonths"), ""];
        }
        catch (ArgumentException fault) { Log.Error($"The formats in {Language.Current}/Language.json", fault); }
        return CultureInfo.ReadOnly(culture);
    }

    static string[] Names(string key) => Words(key).Split(", ");

    static string Words(string key) => Language.Translate($"Language/{key}");
}
