using System.Collections;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>The real players, in the order in which they came.</summary>
[JsonConverter(typeof(PlayerListConverter))]
public sealed class PlayerList : IReadOnlyList<Player>
{
    readonly List<Player> all = [];
    readonly Dictionary<long, Player> byId = [];

    /// <summary>Why players of the saved world are missing here.</summary>
    internal List<string> Unreadable { get; } = [];

    public int Count => all.Count;

    public Player this[int index] => all[index];

    /// <summary>Takes no longer with thousands of players, so a rule may follow a chain of them.</summary>
    public Player? Find(long id) => byId.GetValueOrDefault(id);

    /// <exception cref="ArgumentException">There is a player with the same id.</exception>
    public void Add(Player player)
    {
        byId.Add(player.Data.Id, player);
        all.Add(player);
    }

    public void Remove(Player player)
    {
        if (byId.Remove(player.Data.Id)) all.Remove(player);
    }

    public IEnumerator<Player> GetEnumerator() => all.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
