using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Formats and parses numbers in the current language. Midpoints round away from zero, and "-0" is written as "0".</summary>
public static partial class Numbers
{
    static readonly ArgumentWriter Writer = new();

    /// <param name="format">Such as "0", "#,0" or "0.##".</param>
    public static string Write(IFormattable value, string? format = null)
    {
        if (value is not (double or float or decimal)) return value.ToString(format, Language.Culture);
        if (format is ['F' or 'f', var digits]) format = digits == '0' ? "0" : "0." + new string('0', digits - '0');
        var written = value.ToString(format, Language.Culture);
        return written.StartsWith('-') && written.AsSpan().IndexOfAnyInRange('1', '9') < 0 ? written[1..] : written;
    }

    /// <param name="share">0.25 is written as "25%", or as "25 %" where the language wants it.</param>
    public static string Percent(double share, string format = "0") => Write(share * 100, format) + Language.Culture.NumberFormat.PercentSymbol;

    /// <summary>
    /// Parses a number typed with the current language's decimal separator. Thousands separators are rejected, so that 500.5 is never read
    /// as 5005.
    /// </summary>
    public static bool TryRead(string typed, out decimal value) =>
        decimal.TryParse(typed, NumberStyles.Number & ~NumberStyles.AllowThousands, Language.Culture, out value);

    /// <summary>Fills placeholders such as {0} and {1:0.#}. Other braces, and placeholders without an argument, are left unchanged.</summary>
    internal static string Fill(string text, object[] arguments) =>
        Placeholders().Replace(text, placeholder =>
        {
            var number = int.Parse(placeholder.Groups[1].ValueSpan, CultureInfo.InvariantCulture);
            return number < arguments.Length ? string.Format(Writer, placeholder.Value, arguments) : placeholder.Value;
        });

    [GeneratedRegex(@"\{(\d{1,3})(,-?\d{1,3})?(:[^{}]*)?\}")]
    private static partial Regex Placeholders();

    sealed class ArgumentWriter : IFormatProvider, ICustomFormatter
    {
        object? IFormatProvider.GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : Language.Culture.GetFormat(formatType);

        string ICustomFormatter.Format(string? format, object? argument, IFormatProvider? provider) =>
            argument is IFormattable value ? Write(value, format) : argument?.ToString() ?? "";
    }
}
