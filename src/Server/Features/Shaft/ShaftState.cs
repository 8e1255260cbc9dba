namespace Server;

/// <summary>Where a player stands in the latest mine shaft. Sums are gems.</summary>
public sealed class ShaftState
{
    /// <summary>The run of the event to which all this belongs, except <see cref="OpenCashbacks"/>.</summary>
    public long EventId { get; set; }

    public bool InvitationSent { get; set; }
    public long PickaxeId { get; set; }

    /// <summary>What counts in this round.</summary>
    public double Investments { get; set; }

    /// <summary>What counts from the next round on.</summary>
    public double NextInvestments { get; set; }

    public double Profit { get; set; }

    /// <summary>The profit of the rounds that have ended since the player last confirmed a notice; null if there were none.</summary>
    public double? UnseenProfit { get; set; }

    public double RepairFund { get; set; }

    /// <summary>The level of this round.</summary>
    public int EfficiencyLevel { get; set; }

    /// <summary>The neighbours who dig with the player. The last one has no pickaxe yet.</summary>
    public List<long> Crew { get; set; } = [];

    /// <summary>The number of the player's own friends when the crew was last looked at.</summary>
    public int KnownFriends { get; set; }

    /// <summary>The runs whose cashback waits for the player, oldest first.</summary>
    public List<long> OpenCashbacks { get; set; } = [];
}
