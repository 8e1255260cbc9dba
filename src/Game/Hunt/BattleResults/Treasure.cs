namespace Game;

/// <summary>A large picture of a reward above its amount, which counts up from 0.</summary>
public sealed class Treasure : GameComponent
{
    const float CountSeconds = 0.7f;

    Func<float, string> amountAt = _ => "";

    public required Image picture { get; init; }
    public required Text amount { get; init; }

    /// <summary>Chooses the currency that is shown, and its picture.</summary>
    public required UIMultiCurrencyControl currency { get; init; }

    public void Setup(double value)
    {
        amountAt = share => (value * share).Grouped();
        CountUp();
    }

    /// <summary>Shows one currency of a sum; null clears the amount. Acorns won beside festive currency follow it.</summary>
    public void Setup(MultiCurrency? sum)
    {
        var (sign, beside) = ("", "");
        if (sum is { Festive: > 0, Lixi: > 0 })
        {
            (sign, beside) = ("{moon} ", $"  {{acorn}} {sum.Lixi.Grouped()}");
            sum = new(sum) { Lixi = 0, SeasonedEventCode = sum.SeasonedEventCode };
        }
        if (sum is not null) picture.Picture = currency.Format(sum, null).Sign;
        amountAt = sum is null ? _ => "" : share => sign + currency.Format(sum * share, null).Value + beside;
        CountUp();
    }

    /// <summary>Lets the amount count up again, for a page that has just been turned to.</summary>
    public void CountUp()
    {
        Scene.Tweens.Stop(this);
        amount.Content = amountAt(Owner.IsShown ? 0 : 1);
        if (!Owner.IsShown) return;
        picture.Owner.Wobble();
        Scene.Tweens.Run(this, CountSeconds, share => amount.Content = amountAt(share));
    }
}
