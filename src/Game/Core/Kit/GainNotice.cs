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
        var (before, amount) = (previous, Math.Truncate(read(account))); // as the counter shows it
        previous = (account, amount);
        if (before.Account == account && amount > before.Amount && Owner.IsShown)
            Events<RewardEvents>().CounterRose?.Invoke(Owner.All<Image>().First(), amount - before.Amount);
    }
}
