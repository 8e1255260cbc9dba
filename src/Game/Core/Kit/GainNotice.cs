namespace Game;

/// <summary>
/// Tells when a value of the player's account rises, so that the gain flies to this counter's icon:
/// <c>Pill(Art.Ui.Kit.Coin, "0")[new GainNotice(account => account.Balance.Ingame)]</c>
/// </summary>
public sealed class GainNotice(Func<AccountData, double> read) : AccountDisplay
{
    (AccountData? Account, double Amount) previous;

    /// <summary>Each login brings a new account object: what has changed meanwhile is no gain of this moment.</summary>
    protected override void Show(AccountData account)
    {
        var (before, amount) = (previous, read(account));
        previous = (account, amount);
        var gain = Math.Round(amount - before.Amount, 2); // texts name the shaft's gems with their fraction, too
        if (before.Account == account && gain > 0 && Owner.IsShown) Events<RewardEvents>().CounterRose?.Invoke(Owner.All<Image>().First(), gain);
    }
}
