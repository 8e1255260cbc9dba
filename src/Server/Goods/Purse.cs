using static RPC.GameTransactionKind;

namespace Server;

/// <summary>The only place where a balance changes. Changes of premium and lixi are recorded in <see cref="Player.Transactions"/>.</summary>
public sealed class Purse(World world, Push push, TimeProvider time)
{
    const int MaxTransactions = 100;

    /// <summary>Refuses if the balance is too low, so call it before changing anything else.</summary>
    public void Pay(Player player, MultiCurrency price, GameTransactionKind kind = InternalExpense) => Change(player, price, new(), kind);

    /// <summary>Refuses if the balance is too low, for rules that pay last.</summary>
    public static void Require(Player player, MultiCurrency price)
    {
        var rest = player.Data.Balance - price;
        if (!rest.IsNonNegative()) throw Refusal.Unaffordable(rest);
    }

    public void Give(Player player, MultiCurrency gain, GameTransactionKind kind = InternalPrize) => Change(player, new(), gain, kind);

    /// <summary>Pays and gives with one push. Refuses like <see cref="Pay"/>.</summary>
    public void Exchange(Player player, MultiCurrency price, MultiCurrency gain) =>
        Change(player, price, gain, price.Lixi > 0 ? PremiumFromLixiCurrencyExchange : InternalExchange);

    /// <summary>Pays a sum of either premium or lixi. Returns the id of its transaction, which is pending until it is completed.</summary>
    public long Withdraw(Player player, MultiCurrency sum)
    {
        if (sum.Premium > 0 == sum.Lixi > 0) throw new ArgumentException($"A withdrawal of {sum}");
        Pay(player, sum, WithdrawalPending);
        return player.Transactions[0].Id;
    }

    /// <summary>Marks a pending withdrawal as done. Returns false if there is none with this id.</summary>
    public static bool CompleteWithdrawal(Player player, long transactionId)
    {
        if (player.Transactions.Find(transaction => transaction.Id == transactionId && IsPending(transaction)) is not { } pending) return false;
        pending.Kind = pending.Kind == LixiPending ? LixiWithdrawal : WithdrawalDone;
        return true;
    }

    void Change(Player player, MultiCurrency price, MultiCurrency gain, GameTransactionKind kind)
    {
        if (!price.IsNonNegative() || !gain.IsNonNegative()) throw new ArgumentException($"A price of {price} for a gain of {gain}");
        if (!price.IsEmpty()) Require(player, price);
        var change = gain - price;
        if (change.IsEmpty()) return;
        player.Data.Balance += change;
        Record(player, (double)change.Lixi, LixiKind(kind));
        Record(player, change.Premium, kind);
        push.To(player).OnMoneyBalanceChanged(player.Data.Balance);
    }

    /// <summary>Beyond the limit the oldest transactions are dropped, except pending ones.</summary>
    void Record(Player player, double sum, GameTransactionKind kind)
    {
        if (sum == 0) return;
        var transactions = player.Transactions;
        transactions.Insert(0, new() { Id = world.NewId(), Sum = sum, Timestamp = time.GetUtcNow().UtcDateTime, Kind = kind });
        for (var i = transactions.Count - 1; i >= MaxTransactions; i--)
            if (!IsPending(transactions[i])) transactions.RemoveAt(i);
    }

    /// <summary>A transaction names no currency, so only its kind tells lixi from premium.</summary>
    static GameTransactionKind LixiKind(GameTransactionKind kind) => kind switch
    {
        External => LixiExternal,
        InternalPrize or InternalReferral => LixiDeposit,
        PremiumFromLixiCurrencyExchange => LixiToPremiumCurrencyExchange,
        WithdrawalPending => LixiPending,
        _ => kind,
    };

    static bool IsPending(GameTransaction transaction) => transaction.Kind is WithdrawalPending or LixiPending;
}
