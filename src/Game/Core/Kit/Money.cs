namespace Game;

/// <summary>How sums are written: "{coin} 1 200", where a text shows the name in braces as a picture.</summary>
public static class Money
{
    const string Whole = "#,0";

    extension(MultiCurrency sum)
    {
        /// <summary>Every amount with its sign.</summary>
        public Term Shown =>
            string.Join("  ", Amounts(sum).Where(part => part.Amount != 0).Select(part => Signed(part.Sign, part.Amount, Whole)));

        /// <summary>
        /// The one amount that a price tag or a message has room for: acorns if there are any, then moons, then coins, then
        /// gems. Nothing at all is 0 of the currency that the format prefers.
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
                PreferableCurrency.Ingame => Signed("coin", sum.Ingame, format?.coinFormat, format),
                PreferableCurrency.Festive => Signed(SignOf(season), sum.Festive, format?.festiveFormat, format),
                PreferableCurrency.Lixi => Signed("acorn", (double)sum.Lixi, format?.lixiFormat, format),
                _ => Signed("gem", sum.Premium, format?.diamondFormat, format),
            };
        }
    }

    /// <summary>128450 is "128 450".</summary>
    public static string Grouped<T>(this T amount) where T : IFormattable => Numbers.Write(amount, Whole);

    public static string Experience(double amount, UIFormatControl? format = null) => Signed("experience", amount, format?.experienceFormat, format);

    static string Signed(string sign, double amount, string? numberFormat, UIFormatControl? format = null) =>
        $"{{{sign}}} {Numbers.Write(format is { truncateValue: true } ? Math.Truncate(amount) : amount, numberFormat ?? Whole)}";

    /// <summary>Moons, unless the season's money has a picture of its own.</summary>
    static string SignOf(string? eventCode) => Skin.HasIcon(eventCode) ? eventCode : "moon";

    /// <summary>The same without the fraction: whoever has 12.9 can pay 12.</summary>
    public static string WithoutFraction(this double amount) => Math.Truncate(amount).Grouped();

    static IEnumerable<(string Sign, double Amount)> Amounts(MultiCurrency sum) =>
        [("coin", sum.Ingame), ("gem", sum.Premium), ("moon", sum.Festive), ("acorn", (double)sum.Lixi)];
}
