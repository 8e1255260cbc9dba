using System.Globalization;

namespace Engine;

/// <summary>
/// How a language writes numbers and dates. The game brings these itself, because the system's own need a package that may be
/// missing. Thousands are parted by a blank in all of them: a point or comma is always a decimal mark.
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

    /// <summary>A language without conventions of its own takes the English ones.</summary>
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
