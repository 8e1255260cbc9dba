namespace Game;

/// <summary>A player in the fourth round, for the gallery.</summary>
static class SampleShaft
{
    public static readonly MultiCurrency RepairCost = Gems(40), RepairFund = Gems(210);

    public static readonly ShaftEfficiencyLevel[] Levels =
        [Level(1, 1, 0.02f), Level(2, 3, 0.03f), Level(3, 5, 0.05f), Level(4, 10, 0.08f), Level(5, 20, 0.12f)];

    public static readonly Item Pickaxe = new()
    {
        Class = ItemClass.Special, Kind = 2, ViewLevel = 1, Level = 4, MaxLevel = 10, Power = SampleItem.Cauldron.Power
    };

    public static readonly ShaftProgress Progress = new(
        new()
        {
            EfficiencyLevel = 3, ProspectiveEfficiencyLevel = 3, ProfitRatio = 0.05f, RequiredReferralsForNewLevel = 4,
            RepairCost = RepairCost, RoundInvestments = RepairFund,
            ParticipantInvestments = Gems(240), ProspectiveParticipantInvesments = Gems(300),
            ParticipantProfit = Gems(36.5), ProspectiveParticipantProfit = Gems(12), NextDayParticipantProfit = Gems(15)
        },
        Levels, Pickaxe, Place: 4);

    static ShaftEfficiencyLevel Level(byte level, int friends, float share) => new() { Level = level, Referral1Count = friends, Share = share };

    static MultiCurrency Gems(double amount) => new() { Premium = amount };
}
