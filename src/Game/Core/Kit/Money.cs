namespace Game;

/// <summary>Formats sums of money, such as "{coin} 1 200". Texts render the name in braces as an icon.</summary>
public static class Money
{
    /// <summary>The number format of amounts: no fraction, with thousands separators.</summary>
    public const string Whole = "#,0";

    extension(MultiCurrency sum)
    {
        /// <summary>All non-zero amounts, each with its icon.</summary>
        public Term Shown =>
            string.Join("  ", Amounts(sum).Where(part => part.Amount != 0).Select(part => $"{{{part.Icon}}} {part.Amount.Grouped()}"));
    }

    /// <summary>Formats a number with thousands separators: 128450 becomes "128 450".</summary>
    public static string Grouped<T>(this T amount) where T : IFormattable => Numbers.Write(amount, Whole);

    /// <summary>Formats with thousands separators, truncating instead of rounding: a balance of 12.9 cannot pay 13.</summary>
    public static string WithoutFraction(this double amount) => Math.Truncate(amount).Grouped();

    static IEnumerable<(string Icon, double Amount)> Amounts(MultiCurrency sum) =>
        [("coin", sum.Ingame), ("gem", sum.Premium), ("moon", sum.Festive), ("acorn", (double)sum.Lixi)];
}
