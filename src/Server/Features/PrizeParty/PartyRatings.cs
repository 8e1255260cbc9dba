/*
 * Builds two rankings of all accounts afresh on each request and stores neither. The one for the
 * coming party uses current activity points and also feeds the prize fund; the one for the last
 * party uses saved points and shares. Both take a neighbour's points from the same seeded climb,
 * stopped at the current progress or run to its end, so the final figures continue the ones shown
 * before.
 */
namespace Server;

/// <summary>
/// Compares the player with all other accounts. Each player has prize parties of their own; the neighbours' points climb until the party
/// begins and depend only on the party's id, so they are not saved.
/// </summary>
public sealed class PartyRatings(PartyTable table, Accounts accounts, Calendar calendar, TimeProvider time) : IRules
{
    const int TopCount = 10;

    public ActivityRatingInfo GetActivityRatingInfo(Player player)
    {
        var ranking = Ranking(player);
        // The player must be among the accounts: an index of -1 would make the lookups below
        // throw.
        var own = ranking.FindIndex(entry => entry.Account == player);
        return new()
        {
            Top = [.. ranking.Take(TopCount).Select(Rate)],
            My = Rate(ranking[own], own),
            ActivityToHigerRatingPosition = own == 0 ? 0 : ranking[own - 1].Points - ranking[own].Points,
        };
    }

    /// <summary>The last party's shares, the largest first.</summary>
    public TopShareListInfo GetTopShareListInfo(Player player)
    {
        var ranking = LastRanking(player);
        return new() { Top = [.. ranking.Take(TopCount)], My = ranking.Find(entry => entry.UserId == player.Data.Id)! };
    }

    public TopListItem[] GetTopPrizeShares(Player player, int count) => [.. LastRanking(player).Take(count)];

    /// <summary>Grows with what everybody has earned so far.</summary>
    public MultiCurrency GetCurrentPrizeFund(Player player) =>
        new() { Premium = table.FundStart + Ranking(player).Sum(entry => table.GemsFor(entry.Points)) };

    List<(Account Account, double Points)> Ranking(Player player)
    {
        var (partyId, left) = (calendar.StateOf(player, PrizeParties.Code).Id, calendar.SecondsToEnd(player, PrizeParties.Code));
        var passed = partyId == 0 ? 0 : (time.GetUtcNow() - player.Party.BeganAt).TotalSeconds;
        // With 3 hours passed and 1 left this is 0.75. The lower bound of 1 prevents a division by
        // zero when both are 0.
        var progress = passed / Math.Max(1, passed + left);
        return [.. accounts.All.Select(account => (account, PointsOf(account))).OrderByDescending(entry => entry.Item2)];

        double PointsOf(Account account) => account is Neighbour neighbour ? Climb(neighbour, partyId, progress) : account.Data.ActivityValue;
    }

    List<TopListItem> LastRanking(Player player)
    {
        return
        [
            .. accounts.All.Select(account => (Account: account, Last: LastPartyOf(account)))
                .OrderByDescending(entry => entry.Last.Share.Premium).ThenByDescending(entry => entry.Last.Points)
                .Select((entry, index) => new TopListItem
                {
                    UserId = entry.Account.Data.Id,
                    Order = index + 1,
                    Class1Item = entry.Account.Cauldron(),
                    LastPrizeShare = entry.Last.Share,
                    Nick = entry.Account.Data.Name,
                    Power = entry.Account.Data.FullPower,
                })
        ];

        (double Points, MultiCurrency Share) LastPartyOf(Account account)
        {
            if (account is Player { Party: var party }) return (party.LastPoints, party.LastShare);
            // Neighbours are rated for this player's last party, while other players bring the
            // result of their own.
            var points = Climb((Neighbour)account, player.Party.LastId, progress: 1);
            return (points, new() { Premium = table.GemsFor(points) });
        }
    }

    static RatingInfo Rate((Account Account, double Points) entry, int index) => new()
    {
        UserId = entry.Account.Data.Id,
        Name = entry.Account.Data.Name,
        FullPower = entry.Account.Data.FullPower,
        Rating = index + 1,
        Class1Item = entry.Account.Cauldron(),
        ActivityValue = entry.Points,
    };

    /// <param name="progress">The part of the time before the party that has passed, from 0 to 1.</param>
    static double Climb(Neighbour neighbour, long partyId, double progress)
    {
        // The same party and neighbour must give the same seed, or points would jump between
        // calls. An overflowing cast just wraps.
        var random = new Random(unchecked((int)(partyId * World.LastReservedId + neighbour.Id)));
        // The goal is 0.6 to 1.4 times the row's activity, and the exponent 0.6 to 1.6. The order
        // of the two draws is part of the result.
        var (goal, pace) = (neighbour.Row.Activity * (0.6 + 0.8 * random.NextDouble()), 0.6 + random.NextDouble());
        // A goal of 100 with pace 1 gives 25 points at progress 0.25 and 100 at 1. Below pace 1
        // the points come early, above it late.
        return Math.Floor(goal * Math.Pow(progress, pace));
    }
}
