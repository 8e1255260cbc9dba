namespace RPC;

/// <summary>The mine shaft as one player sees it.</summary>
public sealed class ShaftEventStatus
{
    public enum Running { Pending, Active, Finished, Unknown }

    public long Id { get; set; }
    public Running RunningStatus { get; set; }
    public DateTime EventStart { get; set; }
    public long EventStartedBefore { get; set; }
    public long RoundId { get; set; }
    public DateTime RoundStart { get; set; }

    /// <summary>In seconds.</summary>
    public long RoundEndsAfter { get; set; }

    /// <summary>For one day.</summary>
    public MultiCurrency RepairCost { get; set; } = new();

    public MultiCurrency TotalInvestments { get; set; } = new();

    /// <summary>The repair fund of the round.</summary>
    public MultiCurrency RoundInvestments { get; set; } = new();

    public MultiCurrency ParticipantInvestments { get; set; } = new();

    /// <summary>With those that count from the next round on, as everything prospective.</summary>
    public MultiCurrency ProspectiveParticipantInvesments { get; set; } = new();

    public MultiCurrency ParticipantProfit { get; set; } = new();
    public int EfficiencyLevel { get; set; }

    /// <summary>0.05 is 5 %.</summary>
    public float ProfitRatio { get; set; }

    public long ReferralsCount { get; set; }
    public int ProspectiveEfficiencyLevel { get; set; }
    public float ProspectiveProfitRatio { get; set; }
    public long RequiredReferralsForNewLevel { get; set; }
    public bool MaxEfficiencyLevel { get; set; }
    public MultiCurrency ProspectiveParticipantProfit { get; set; } = new();
    public MultiCurrency NextDayParticipantProfit { get; set; } = new();

    /// <summary>The player's pickaxe.</summary>
    public long SpecialItemId { get; set; }
}

public sealed class ShaftEfficiencyLevel
{
    public byte Level { get; set; }

    /// <summary>Friends with a pickaxe that the level needs.</summary>
    public int Referral1Count { get; set; }

    public float Share { get; set; }
}

public sealed class ShaftParticipantRatingEntry
{
    /// <summary>The place, counted by the client. A field, because fields do not travel.</summary>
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

/// <summary>Three pieces of advice; a level or count of 0 leaves one out.</summary>
public sealed class ShaftEventUserHints
{
    public Hint1Def Hint1 { get; set; } = new();
    public Hint2Def Hint2 { get; set; } = new();
    public Hint3Def Hint3 { get; set; } = new();

    /// <summary>Improve the pickaxe.</summary>
    public sealed class Hint1Def
    {
        public byte SpecialItemNextLevel { get; set; }
        public MultiCurrency SpecialItemUpgradePrice { get; set; } = new();
        public double ProfitDelta { get; set; }
    }

    /// <summary>Invite friends for more profit.</summary>
    public sealed class Hint2Def
    {
        public int ReferralsCountToInvite { get; set; }
        public double CurrentProfit { get; set; }
        public double EnhancedProfit { get; set; }
    }

    /// <summary>Invite friends, or the profit falls.</summary>
    public sealed class Hint3Def
    {
        public double CurrentProfit { get; set; }
        public double DemotedProfit { get; set; }
        public int ReferralsCountToInvite { get; set; }
    }
}
