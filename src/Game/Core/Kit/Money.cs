namespace Game;

/// <summary>Formats sums of money, such as "{coin} 1 200". Texts render the name in braces as an icon.</summary>
public static class Money
{
    /// <summary>The number format of amounts: no fraction, with thousands separators.</summary>
    public const string Whole = "#,0";

    extension(MultiCurrency sum)
    {
        /// <summary>All non-zero amounts, each with its icon.</summary>
        public Term Shown => string.Join("  ", Amounts(sum));

        /// <summary>Whether this balance suffices for a price.</summary>
        public bool Covers(MultiCurrency? price) => (sum - price).IsNonNegative();
    }

    /// <summary>Formats a number with thousands separators: 128450 becomes "128 450".</summary>
    public static string Grouped<T>(this T amount) where T : IFormattable => Numbers.Write(amount, Whole);

    /// <summary>Formats with thousands separators, truncating instead of rounding: a balance of 12.9 cannot pay 13.</summary>
    public static string WithoutFraction(this double amount) => Math.Truncate(amount).Grouped();

    static IEnumerable<AmountControl.Amount> Amounts(MultiCurrency sum)
    {
        if (sum.Ingame != 0) yield return new(Art.Ui.Kit.Coin, sum.Ingame.Grouped());
        if (sum.Premium != 0) yield return new(Art.Ui.Kit.Gem, sum.Premium.Grouped());
        if (sum.Festive != 0) yield return new(UIMultiCurrencyControl.FestiveSignOf(sum), sum.Festive.Grouped());
        if (sum.Lixi != 0) yield return new(Art.Ui.Kit.Acorn, sum.Lixi.Grouped());
    }
}
