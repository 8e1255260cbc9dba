namespace RPC;

/// <summary>The state of the shaft event for one player.</summary>
public sealed class ShaftEventStatus
{
    public enum Running { Pending, Active, Finished, Unknown }

    public long Id { get; set; }
    public Running RunningStatus { get; set; }
    public DateTime EventStart { get; set; }
    public long EventStartedBefore { get; set; }
    public long RoundId { get; set; }
    public DateTime RoundStart { get; set; }

    /// <summary>Seconds until the current round ends.</summary>
    public long RoundEndsAfter { get; set; }

    /// <summary>The cost of one day's repair of the shaft.</summary>
    public MultiCurrency RepairCost { get; set; } = new();

    public MultiCurrency TotalInvestments { get; set; } = new();

    /// <summary>The repair fund of the round.</summary>
    public MultiCurrency RoundInvestments { get; set; } = new();

    public MultiCurrency ParticipantInvestments { get; set; } = new();

    /// <summary>Includes investments that count only from the next round on, as do the other Prospective members.</summary>
    public MultiCurrency ProspectiveParticipantInvesments { get; set; } = new();

    public MultiCurrency ParticipantProfit { get; set; } = new();
    public int EfficiencyLevel { get; set; }

    /// <summary>The profit rate as a fraction: 0.05 is 5 %.</summary>
    public float ProfitRatio { get; set; }

    public long ReferralsCount { get; set; }
    public int ProspectiveEfficiencyLevel { get; set; }
    public float ProspectiveProfitRatio { get; set; }
    public long RequiredReferralsForNewLevel { get; set; }
    public bool MaxEfficiencyLevel { get; set; }
    public MultiCurrency ProspectiveParticipantProfit { get; set; } = new();
    public MultiCurrency NextDayParticipantProfit { get; set; } = new();

    /// <summary>The id of the player's special item, the pickaxe.</summary>
    public long SpecialItemId { get; set; }
}

public sealed class ShaftEfficiencyLevel
{
    public byte Level { get; set; }

    /// <summary>The number of direct referrals with a special item that this level requires.</summary>
    public int Referral1Count { get; set; }

    public float Share { get; set; }
}

public sealed class ShaftParticipantRatingEntry
{
    /// <summary>The participant's rank, set by the client. A field, so that it is not serialized.</summary>
    public long RatingId;

    public long Id { get; set; }
    public string Name { get; set; } = "";
    public MultiCurrency Investments { get; set; } = new();
    public int ReferralsCount { get; set; }
    public Item? SpecialItem { get; set; }
}

public sealed class ShaftReferralInfo
{
    public long UserId { get; set; }
    public string Name { get; set; } = "";
    public bool HasSpecialItem { get; set; }
}

/// <summary>Three hints for the shaft event. A hint whose level or count is 0 is not shown.</summary>
public sealed class ShaftEventUserHints
{
    public Hint1Def Hint1 { get; set; } = new();
    public Hint2Def Hint2 { get; set; } = new();
    public Hint3Def Hint3 { get; set; } = new();

    /// <summary>The hint to upgrade the special item.</summary>
    public sealed class Hint1Def
    {
        public byte SpecialItemNextLevel { get; set; }
        public MultiCurrency SpecialItemUpgradePrice { get; set; } = new();
        public double ProfitDelta { get; set; }
    }

    /// <summary>The hint to invite referrals to raise the profit.</summary>
    public sealed class Hint2Def
    {
        public int ReferralsCountToInvite { get; set; }
        public double CurrentProfit { get; set; }
        public double EnhancedProfit { get; set; }
    }

    /// <summary>The hint to invite referrals to keep the profit from falling.</summary>
    public sealed class Hint3Def
    {
        public double CurrentProfit { get; set; }
        public double DemotedProfit { get; set; }
        public int ReferralsCountToInvite { get; set; }
    }
}
