using static RPC.SchoolCrestElement;

namespace Server;

/// <summary>Sells the parts of crests.</summary>
public sealed class CrestStore(Schools schools, SchoolTable table, TimeProvider time) : IRules
{
    /// <summary>A crest has one part of each type.</summary>
    static readonly byte[] Types = [Shape, Texture, Gradient, Accessory, Emblem];

    static readonly TimeSpan DesignTime = TimeSpan.FromMinutes(5);

    /// <summary>Until when those who have fetched the store may be designing a crest. Not saved, because a restart ends that too.</summary>
    readonly Dictionary<Player, DateTimeOffset> designing = [];

    /// <summary>What the player's own school already wears costs nothing.</summary>
    public SchoolCrestStoreElement[] GetStoreCrestElements(Player player)
    {
        designing[player] = time.GetUtcNow() + DesignTime;
        return PricesFor(player);
    }

    public SchoolCrestElement[] GetDefaultSchoolCrest() =>
        [.. Types.Select(type => new SchoolCrestElement { Type = type, Kind = 1 })];

    /// <summary>Whether the player may be designing a crest, which nearly every push about a school would reset.</summary>
    internal bool IsDesigning(Player player) => designing.GetValueOrDefault(player) > time.GetUtcNow();

    internal void StopDesigning(Player player) => designing.Remove(player);

    /// <summary>The sum of the prices that <see cref="GetStoreCrestElements"/> gives. Refuses parts that the school may not wear.</summary>
    internal MultiCurrency PriceOf(Player player, SchoolCrestElement[] crest)
    {
        if (!crest.Select(part => part?.Type ?? default).Order().SequenceEqual(Types))
            throw new Refusal(ServerError.P_InvalidSchoolLevelLK);
        var (store, worn, price) = (PricesFor(player), PartsWornBy(player), new MultiCurrency());
        var level = schools.Find(player.Data.Id) is { } school ? table.LevelAt(school.Glory) : 0;
        foreach (var part in PartsOf(crest))
        {
            var row = Array.Find(store, row => (row.Type, row.Kind) == part && (row.AccessLevel <= level || worn.Contains(part)))
                ?? throw new Refusal(ServerError.P_InvalidSchoolLevelLK);
            price += row.Price;
        }
        return price;
    }

    SchoolCrestStoreElement[] PricesFor(Player player)
    {
        var worn = PartsWornBy(player);
        return [.. table.Crest.Select(part => !worn.Contains((part.Type, part.Kind)) ? part : new()
        {
            Type = part.Type,
            Kind = part.Kind,
            AccessLevel = part.AccessLevel,
        })];
    }

    HashSet<(byte Type, byte Kind)> PartsWornBy(Player player) =>
        schools.Find(player.Data.Id) is { } school ? [.. PartsOf(school.Crest)] : [];

    /// <summary>The crest's rows in the store. A shade has the row of the shape that it covers; none if it is off.</summary>
    static IEnumerable<(byte Type, byte Kind)> PartsOf(SchoolCrestElement[] crest)
    {
        var shape = crest.First(part => part.Type == Shape).Kind;
        return crest.Where(part => part is not { Type: Gradient, Kind: 0 })
            .Select(part => (part.Type, part.Type == Gradient ? shape : part.Kind));
    }
}
