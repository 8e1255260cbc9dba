namespace Server;

/// <summary>The energy that battles cost. It comes back point by point up to the maximum; bought energy may exceed it.</summary>
public sealed class BattleEnergy(EnergyTable table, EnergyOfferTable offers, Purse purse, Push push, TimeProvider time) : IGreeting, ITimed, ILevelUp
{
    Greeting IGreeting.Order => Greeting.Energy;

    void IGreeting.Greet(Player player, IClient client) => Send(player, client);

    /// <summary>A new level refills the energy, but takes away none that was bought.</summary>
    void ILevelUp.Reached(Player player, byte level)
    {
        if (player.Energy.Spent <= 0) return;
        player.Energy.Spent = 0;
        Send(player, push.To(player));
    }

    void ITimed.Beat(Player player)
    {
        var (energy, now) = (player.Energy, time.GetUtcNow());
        if (energy.Spent <= 0 || energy.NextPointAt > now) return;
        for (; energy.Spent > 0 && energy.NextPointAt <= now; energy.Spent--)
            energy.NextPointAt = energy.NextPointAt.AddSeconds(table.EnergySeconds);
        Send(player, push.To(player));
    }

    public double GetPersonalBattleEnergyPrice() => table.PersonalEnergy;

    public double GetTeamBattleEnergyPrice() => table.TeamEnergy;

    public BattleEnergyOfferProduct[] GetBattleEnergyOfferProducts() => offers.BattleEnergy;

    public bool PurchaseBattleEnergy(Player player, long offerId)
    {
        var offer = Array.Find(offers.BattleEnergy, offer => offer.Id == offerId) ?? throw new Refusal(ServerError.P_UnknownBattleEnergyOfferLK);
        purse.Pay(player, offer.Price);
        player.Energy.Spent -= (int)offer.BattleEnergy;
        Send(player, push.To(player));
        return true;
    }

    /// <summary>Refuses if there is too little energy, so call it before changing anything else.</summary>
    internal void Pay(Player player, int price)
    {
        var energy = player.Energy;
        if (table.EnergyMax - energy.Spent < price) throw new Refusal(ServerError.P_InsufficientBattleEnergyLK);
        if (energy.Spent <= 0) energy.NextPointAt = time.GetUtcNow().AddSeconds(table.EnergySeconds);
        energy.Spent += price;
        Send(player, push.To(player));
    }

    /// <summary>Returns the price of a battle, up to the energy of a rested player.</summary>
    internal void GiveBack(Player player, int price)
    {
        if (player.Energy.Spent <= 0) return;
        player.Energy.Spent = Math.Max(0, player.Energy.Spent - price);
        Send(player, push.To(player));
    }

    void Send(Player player, IClient client) => client.OnBattleEnergyChanged(table.EnergyMax - player.Energy.Spent, table.EnergyMax);
}

/// <param name="EnergyMax">The energy of a rested player.</param>
/// <param name="EnergySeconds">Seconds for each point that comes back.</param>
/// <param name="PersonalEnergy">The price of a battle against a personal monster.</param>
/// <param name="TeamEnergy">The price of starting or joining a team battle.</param>
[Table("monsters")]
public sealed record EnergyTable(int EnergyMax, int EnergySeconds, int PersonalEnergy, int TeamEnergy);

[Table("offers")]
public sealed record EnergyOfferTable(BattleEnergyOfferProduct[] BattleEnergy) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) => Tables.Duplicates(BattleEnergy, offer => $"offer {offer.Id}");
}

public sealed class EnergyState
{
    /// <summary>How many points are missing to the maximum; below 0 if more were bought.</summary>
    public int Spent { get; set; }

    /// <summary>When the next point comes back, if any is missing.</summary>
    public DateTimeOffset NextPointAt { get; set; }
}
