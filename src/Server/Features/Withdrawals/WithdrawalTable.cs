namespace Server;

/// <param name="Seconds">The time that a withdrawal takes.</param>
/// <param name="CoinsPerGem">The value in coins of what is delivered for a withdrawn gem.</param>
/// <param name="Deliveries">By sum, the smallest first.</param>
[Table("withdrawals")]
public sealed record WithdrawalTable(double TokensPerGem, double LeastGems, double Seconds, double CoinsPerGem, DeliveryRow[] Deliveries)
    : ICheckedTable
{
    public DeliveryRow RowFor(double gems) => Deliveries.Last(row => row.FromGems <= gems);

    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        if (Deliveries is not [{ FromGems: 0 }, ..]) yield return "the first delivery must be from 0 gems";
        if (CoinsPerGem >= tables.Get<ExchangeTable>().LowestRate) yield return "a delivery is worth more than an exchange";
        foreach (var row in Deliveries)
        {
            if (row.Item is null) continue;
            if (!tables.Get<ItemTable>().Has(row.Item)) yield return $"the delivery from {row.FromGems} gems holds an unknown item";
            else if (tables.Get<ItemTable>().Row(row.Item).Value > row.FromGems * CoinsPerGem)
                yield return $"the delivery from {row.FromGems} gems holds an item that is too dear";
        }
    }
}

/// <param name="Item">Class, type and kind.</param>
/// <param name="Ticket">Whether a ticket for the dragon's party comes with it.</param>
public sealed record DeliveryRow(double FromGems, ushort[]? Item = null, bool Ticket = false);
