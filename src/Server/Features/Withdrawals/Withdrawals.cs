namespace Server;

/// <summary>
/// Withdraws gems to a practice wallet. Nothing leaves the game: after a while the wallet's shop sends goods for them, which are credited
/// first and then announced once.
/// </summary>
public sealed class Withdrawals(WithdrawalTable table, ItemTable items, VirtualItems virtualItems, Purse purse, Push push, TimeProvider time)
    : ITimed, IGreeting
{
    /// <summary>An address holds this many bytes besides its checksum.</summary>
    const int AddressSize = 25;

    Greeting IGreeting.Order => Greeting.Rewards;

    public CptExchangeRate GetCptExchangeRate(double premiumSum) =>
        new() { CptSum = premiumSum > 0 && double.IsFinite(premiumSum) ? Math.Round(premiumSum * table.TokensPerGem, 6) : 0 };

    public WithdrawalResult WithdrawPremiumToCpt(Player player, string vadazareAddress, double premiumSum)
    {
        if (!WalletAddress.IsValid(vadazareAddress, AddressSize)) throw new Refusal(ServerError.P_ErrorUpdatingBalanceLK);
        if (player.Data is not { Guest: false, EmailConfirmed: true }) return WithdrawalResult.EmailNotConfirmed;
        if (!(premiumSum >= table.LeastGems)) return WithdrawalResult.BelowThreshold; // also if it is no number
        if (premiumSum > player.Data.Balance.Premium) return WithdrawalResult.InsufficientFunds;

        var transactionId = purse.Withdraw(player, new() { Premium = premiumSum });
        player.Withdrawals.Add(new(transactionId, premiumSum, time.GetUtcNow().AddSeconds(table.Seconds)));
        return WithdrawalResult.Ok;
    }

    void ITimed.Beat(Player player)
    {
        while (player.Withdrawals is [var withdrawal, ..] && withdrawal.DueAt <= time.GetUtcNow())
        {
            player.Withdrawals.RemoveAt(0);
            Purse.CompleteWithdrawal(player, withdrawal.TransactionId);
            var delivery = Credit(player, withdrawal.Gems);
            if (push.IsOnline(player)) push.To(player).OnVadazarePurchase(delivery);
            else player.UnannouncedDeliveries.Add(delivery);
        }
    }

    void IGreeting.Greet(Player player, IClient client)
    {
        foreach (var delivery in player.UnannouncedDeliveries) client.OnVadazarePurchase(delivery);
        player.UnannouncedDeliveries.Clear();
    }

    /// <summary>A thing waits among the received ones while the storeroom is full.</summary>
    VadazarePurchase Credit(Player player, double gems)
    {
        var (row, value) = (table.RowFor(gems), gems * table.CoinsPerGem);
        var delivery = new VadazarePurchase { PrizePartyTicket = row.Ticket };
        if (row.Ticket) player.PartyTickets++;
        if (row.Item is not null)
        {
            delivery.Item = virtualItems.Send(player, items.Row(row.Item));
            value -= items.Row(row.Item).Value;
        }
        delivery.BalanceGain.Ingame = Math.Floor(value);
        purse.Give(player, delivery.BalanceGain);
        return delivery;
    }
}

/// <param name="TransactionId">The pending transaction of the withdrawal.</param>
public sealed record Withdrawal(long TransactionId, double Gems, DateTimeOffset DueAt);
