using static Server.EventPhase;

namespace Server;

/// <summary>Answers what the shaft's screen asks. For a shaft that the player is not in, the answers are empty.</summary>
public sealed class ShaftReports(
    World world, Calendar calendar, ShaftTable table, EventTable events, Accounts accounts, Neighbours neighbours, ShaftCrew crew, Pickaxes pickaxes,
    ItemTable items, ItemFactory itemFactory) : IRules
{
    int LastRound => events.Row(Shaft.Code).Phases.Max(phase => phase.Round);

    public ShaftEfficiencyLevel[] GetShaftEfficiencyLevels() =>
        Array.ConvertAll(table.Levels, row => new ShaftEfficiencyLevel { Level = row.Level, Referral1Count = row.Referral1Count, Share = row.Share });

    public ShaftEventStatus GetShaftEventStatus(Player player, long eventId)
    {
        var (state, shaft) = (calendar.StateOf(player, Shaft.Code), player.Shaft);
        if (eventId != shaft.EventId || state.Phase != Round)
            return new() { Id = eventId, RunningStatus = eventId == shaft.EventId ? StatusOf(state.Phase) : ShaftEventStatus.Running.Unknown };

        var (digging, level, next) = (crew.Digging(player), shaft.EfficiencyLevel, crew.NextLevel(player));
        var target = next < level ? level : next + 1;
        return new()
        {
            Id = eventId,
            RunningStatus = ShaftEventStatus.Running.Active,
            RoundId = state.Round,
            RoundEndsAfter = calendar.SecondsLeft(player, Shaft.Code),
            RepairCost = Gems(table.RepairCost),
            RoundInvestments = Gems(shaft.RepairFund),
            ParticipantInvestments = Gems(shaft.Investments),
            ProspectiveParticipantInvesments = Gems(IsLastRound(state) ? shaft.Investments : shaft.NextInvestments),
            ParticipantProfit = Gems(shaft.Profit),
            EfficiencyLevel = level,
            ProfitRatio = table.ShareOf(level),
            ReferralsCount = digging,
            ProspectiveEfficiencyLevel = next,
            ProspectiveProfitRatio = table.ShareOf(next),
            RequiredReferralsForNewLevel = Math.Max(0, (table.Row(target)?.Referral1Count ?? 0) - digging),
            MaxEfficiencyLevel = next == table.Levels.Length,
            ProspectiveParticipantProfit = Gems(shaft.Investments * table.ShareOf(level)),
            NextDayParticipantProfit = Gems(IsLastRound(state) ? 0 : shaft.NextInvestments * table.ShareOf(next)),
            SpecialItemId = shaft.PickaxeId,
        };
    }

    public ShaftReferralInfo[] GetShaftReferralInfo(Player player, long eventId)
    {
        if (eventId != player.Shaft.EventId || calendar.StateOf(player, Shaft.Code).Phase != Round) return [];
        var digging = crew.Digging(player);
        return
        [
            .. player.Shaft.Crew.Select((id, place) => new ShaftReferralInfo
            {
                UserId = id, Name = accounts.Find(id)?.Data.Name ?? "", HasSpecialItem = place < digging,
            })
        ];
    }

    /// <summary>Each hint compares the next round with what it could be. In the last round there is nothing left to improve.</summary>
    public ShaftEventUserHints GetShaftEventUserHints(Player player)
    {
        var (state, shaft, hints) = (calendar.StateOf(player, Shaft.Code), player.Shaft, new ShaftEventUserHints());
        if (state.Phase != Round || IsLastRound(state)) return hints;
        var (digging, level, next) = (crew.Digging(player), shaft.EfficiencyLevel, crew.NextLevel(player));
        var profit = shaft.NextInvestments * table.ShareOf(next);

        if (player.RoomItem(shaft.PickaxeId) is { } pickaxe && pickaxe.Level < pickaxe.MaxLevel)
        {
            var fee = pickaxes.FeeFor(pickaxe);
            hints.Hint1 = new()
            {
                SpecialItemNextLevel = (byte)(pickaxe.Level + 1),
                SpecialItemUpgradePrice = fee,
                ProfitDelta = fee.Premium * table.ShareOf(next),
            };
        }
        if (next < level)
            hints.Hint3 = new()
            {
                CurrentProfit = shaft.NextInvestments * table.ShareOf(level),
                DemotedProfit = profit,
                ReferralsCountToInvite = table.Row(level)!.Referral1Count - digging,
            };
        else if (table.Row(next + 1) is { } better)
            hints.Hint2 = new()
            {
                CurrentProfit = profit,
                EnhancedProfit = shaft.NextInvestments * better.Share,
                ReferralsCountToInvite = better.Referral1Count - digging,
            };
        return hints;
    }

    /// <summary>All players in a shaft, and the neighbours as they stand in the round of this player.</summary>
    public ShaftParticipantRatingEntry[] GetShaftParticipantRating(Player player)
    {
        var state = calendar.StateOf(player, Shaft.Code);
        if (state.Phase is not (Round or Claim)) return [];
        var round = state.Phase == Claim ? LastRound : state.Round;
        return
        [
            .. world.Players.Where(other => other == player || calendar.StateOf(other, Shaft.Code).Phase == Round).Select(Describe),
            .. neighbours.All.OrderBy(neighbour => Fate(state.Id, neighbour).NextDouble()).Take(table.Participants).Select(Describe),
        ];

        ShaftParticipantRatingEntry Describe(Account account)
        {
            var (gems, diggers, pickaxe) = account is Player digger
                ? (digger.Shaft.Investments, crew.Digging(digger), digger.AllItems().FirstOrDefault(item => item.Id == digger.Shaft.PickaxeId))
                : DoingsOf((Neighbour)account, state.Id, round);
            return new()
            {
                Id = account.Data.Id, Name = account.Data.Name, Investments = Gems(gems), ReferralsCount = diggers, SpecialItem = pickaxe,
            };
        }
    }

    /// <summary>A neighbour buys one of the pickaxes, most often the cheapest, and upgrades it up to twice on the way to the last round.</summary>
    (double Gems, int Diggers, Item Pickaxe) DoingsOf(Neighbour neighbour, long eventId, int round)
    {
        var fate = Fate(eventId, neighbour);
        var (_, thrift) = (fate.NextDouble(), fate.NextDouble());
        var offer = pickaxes.Offers[(int)(thrift * thrift * pickaxes.Offers.Length)];
        var pickaxe = itemFactory.Preview(items.Row(offer));
        var gems = offer.Price.Premium;
        for (var upgrades = fate.Next(3) * round / LastRound; upgrades > 0; upgrades--)
        {
            gems += pickaxes.FeeFor(pickaxe).Premium;
            pickaxe.Level++;
        }
        return (gems, 1 + fate.Next(3) * round, pickaxe);
    }

    bool IsLastRound(EventState state) => state.Round == LastRound;

    static ShaftEventStatus.Running StatusOf(EventPhase phase) => phase switch
    {
        Announced or Invited => ShaftEventStatus.Running.Pending,
        Claim or None => ShaftEventStatus.Running.Finished,
        _ => ShaftEventStatus.Running.Active,
    };

    /// <summary>The random numbers of a neighbour in one run of the event. The first decides who takes part.</summary>
    static Random Fate(long eventId, Neighbour neighbour) => new(unchecked((int)(eventId * 7919 + neighbour.Id * 104_729)));

    static MultiCurrency Gems(double premium) => new() { Premium = Math.Round(premium, 2) };
}
