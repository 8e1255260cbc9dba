namespace Server;

/// <summary>Chooses the neighbours who come to a team battle. Together they may defeat the monster alone, or need help.</summary>
public sealed class Helpers(HelperTable table, Neighbours neighbours, Random random) : IRules
{
    readonly HelperRow row = table.Helpers;

    /// <summary>They join one by one. Their hits add up to the drawn share of the hit points if the battle lasts until its end.</summary>
    internal List<Helper> For(OwnedMonster owned)
    {
        var (monster, startedAt) = (owned.Monster, owned.Battle!.StartedAt);
        var able = neighbours.All.Where(neighbour => neighbour.Data.Level >= monster.GameLevel && neighbour.Id != monster.OwnerId).ToArray();
        random.Shuffle(able);
        var helpers = able.Take(random.Next(row.Least, row.Most + 1)).ToList();
        if (neighbours.All.FirstOrDefault(neighbour => neighbour.Id == monster.OwnerId) is { } owner) helpers[0] = owner;

        var damage = monster.StartHP * Between(row.LeastDamage, row.MostDamage) / helpers.Sum(helper => helper.Data.FullPower);
        var joinsAfter = 0.0;
        return helpers.ConvertAll(helper =>
        {
            joinsAfter += Between(row.LeastSeconds, row.MostSeconds);
            var seconds = Between(row.LeastSeconds, row.MostSeconds);
            var hits = Math.Floor((monster.BattleDurationSeconds - joinsAfter) / seconds);
            return new Helper
            {
                AccountId = helper.Id,
                NextTurnAt = startedAt.AddSeconds(joinsAfter),
                SecondsPerTurn = seconds,
                Damage = (long)Math.Ceiling(damage * helper.Data.FullPower / hits),
            };
        });
    }

    double Between(double least, double most) => least + (most - least) * random.NextDouble();
}

/// <param name="Least">The smallest number of neighbours in a team battle.</param>
/// <param name="LeastSeconds">The shortest time between two hits, and between two neighbours who join.</param>
/// <param name="LeastDamage">The smallest share of the monster's hit points that they take together.</param>
public sealed record HelperRow(int Least, int Most, double LeastSeconds, double MostSeconds, double LeastDamage, double MostDamage);

[Table("monsters")]
public sealed record HelperTable(HelperRow Helpers);
