namespace Server;

/// <summary>The only place where a balance changes.</summary>
public sealed class Purse(World world, Push push, TimeProvider time)
{
    const int MaxTransactions = 100;

    /// <summary>Refuses if the balance is too low, so call it before changing anything else.</summary>
    public void Pay(Player player, MultiCurrency price, GameTransactionKind kind = GameTransactionKind.InternalExpense)
    {
        if (!price.IsNonNegative()) throw new ArgumentException($"A price of {price}");
        if (!(player.Data.Balance - price).IsNonNegative()) throw new Refusal(ServerError.P_InsufficientFundsLK);
        Change(player, new MultiCurrency() - price, kind);
    }

    public void Give(Player player, MultiCurrency gain, GameTransactionKind kind = GameTransactionKind.InternalPrize)
    {
        if (!gain.IsNonNegative()) throw new ArgumentException($"A gain of {gain}");
        Change(player, gain, kind);
    }

    void Change(Player player, MultiCurrency gain, GameTransactionKind kind)
    {
        if (gain.IsEmpty()) return;
        player.Data.Balance += gain;
        RecordTransaction(player, gain, kind);
        push.To(player).OnMoneyBalanceChanged(player.Data.Balance);
    }

    /// <summary>Records only changes of premium and lixi, the currencies that are worth real money.</summary>
    void RecordTransaction(Player player, MultiCurrency gain, GameTransactionKind kind)
    {
        var sum = gain.Premium != 0 ? gain.Premium : (double)gain.Lixi;
        if (sum == 0) return;
        player.Transactions.Insert(0, new() { Id = world.NewId(), Sum = sum, Timestamp = time.GetUtcNow().UtcDateTime, Kind = kind });
        if (player.Transactions.Count > MaxTransactions) player.Transactions.RemoveAt(MaxTransactions);
    }
}
