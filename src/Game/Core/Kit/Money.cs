namespace Game;

/// <summary>Formats sums of money, such as "{coin} 1 200". Texts render the name in braces as an icon.</summary>
public static class Money
{
    const string Whole = "#,0";

    extension(MultiCurrency sum)
    {
        /// <summary>All non-zero amounts, each with its icon.</summary>
        public Term Shown =>
            string.Join("  ", Amounts(sum).Where(part => part.Amount != 0).Select(part => WithIcon(part.Icon, part.Amount, Whole)));

        /// <summary>
        /// Formats a single currency of the sum: the first non-zero one of lixi, festive, ingame and premium. An empty sum is shown as 0 in the
        /// format's preferred currency.
        /// </summary>
        public string Leading(UIFormatControl? format = null)
        {
            var currency = sum switch
            {
                _ when sum.IsEmpty() => format?.preferableCurrency ?? PreferableCurrency.Default,
                { Lixi: not 0 } => PreferableCurrency.Lixi,
                { Festive: not 0 } => PreferableCurrency.Festive,
                { Ingame: not 0 } => PreferableCurrency.Ingame,
                _ => PreferableCurrency.Premium,
            };
            var season = sum.SeasonedEventCode ?? format?.seasonedEventCode;
            return currency switch
            {
                PreferableCurrency.Ingame => WithIcon("coin", sum.Ingame, format?.coinFormat, format),
                PreferableCurrency.Festive => WithIcon(FestiveIcon(season), sum.Festive, format?.festiveFormat, format),
                PreferableCurrency.Lixi => WithIcon("acorn", (double)sum.Lixi, format?.lixiFormat, format),
                _ => WithIcon("gem", sum.Premium, format?.diamondFormat, format),
            };
        }
    }

    /// <summary>Formats a number with thousands separators: 128450 becomes "128 450".</summary>
    public static string Grouped<T>(this T amount) where T : IFormattable => Numbers.Write(amount, Whole);

    public static string Experience(double amount, UIFormatControl? format = null) =>
        WithIcon("experience", amount, format?.experienceFormat, format);

    static string WithIcon(string icon, double amount, string? numberFormat, UIFormatControl? format = null) =>
        $"{{{icon}}} {Numbers.Write(format is { truncateValue: true } ? Math.Truncate(amount) : amount, numberFormat ?? Whole)}";

    /// <summary>The icon name of the festive currency: the season's own icon if it has one, otherwise "moon".</summary>
    static string FestiveIcon(string? eventCode) => Skin.HasIcon(eventCode) ? eventCode : "moon";

    /// <summary>Formats with thousands separators, truncating instead of rounding: a balance of 12.9 cannot pay 13.</summary>
    public static string WithoutFraction(this double amount) => Math.Truncate(amount).Grouped();

    static IEnumerable<(string Icon, double Amount)> Amounts(MultiCurrency sum) =>
        [("coin", sum.Ingame), ("gem", sum.Premium), ("moon", sum.Festive), ("acorn", (double)sum.Lixi)];
}
