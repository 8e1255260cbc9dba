using System.Globalization;

namespace Engine;

/// <summary>
/// The number and date formats of each language, defined here because the system's culture data may not be installed. All languages group
/// thousands with a no-break space, so a point or comma is always a decimal separator.
/// </summary>
static class Cultures
{
    const string Blank = "\u00a0";

    static readonly string[] GermanMonths =
        ["Januar", "Februar", "März", "April", "Mai", "Juni", "Juli", "August", "September", "Oktober", "November", "Dezember", ""];

    static readonly string[] ShortGermanMonths =
        ["Jan.", "Feb.", "März", "Apr.", "Mai", "Juni", "Juli", "Aug.", "Sept.", "Okt.", "Nov.", "Dez.", ""];

    static readonly Dictionary<string, CultureInfo> All = new()
    {
        ["en"] = Create(".", "dd/MM/yyyy", "dddd, d MMMM yyyy", CultureInfo.InvariantCulture.DateTimeFormat),
        ["de"] = Create(",", "dd.MM.yyyy", "dddd, d. MMMM yyyy", new()
        {
            DayNames = ["Sonntag", "Montag", "Dienstag", "Mittwoch", "Donnerstag", "Freitag", "Samstag"],
            AbbreviatedDayNames = ["So", "Mo", "Di", "Mi", "Do", "Fr", "Sa"],
            MonthNames = GermanMonths,
            MonthGenitiveNames = GermanMonths,
            AbbreviatedMonthNames = ShortGermanMonths,
            AbbreviatedMonthGenitiveNames = ShortGermanMonths,
        }),
    };

    /// <summary>Returns the culture of a language, or the English one if the language has none.</summary>
    public static CultureInfo Of(string language) => All.GetValueOrDefault(language) ?? All["en"];

    static CultureInfo Create(string decimalMark, string shortDate, string longDate, DateTimeFormatInfo names)
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        var numbers = culture.NumberFormat;
        numbers.NumberDecimalSeparator = numbers.PercentDecimalSeparator = numbers.CurrencyDecimalSeparator = decimalMark;
        numbers.NumberGroupSeparator = numbers.PercentGroupSeparator = numbers.CurrencyGroupSeparator = Blank;

        var dates = (DateTimeFormatInfo)names.Clone();
        (dates.ShortDatePattern, dates.LongDatePattern) = (shortDate, longDate);
        (dates.ShortTimePattern, dates.LongTimePattern) = ("HH:mm", "HH:mm:ss");
        dates.FirstDayOfWeek = DayOfWeek.Monday;
        culture.DateTimeFormat = dates;
        return CultureInfo.ReadOnly(culture);
    }
}
