using System.Text.Json.Serialization;

namespace Server;

/// <summary>The saved state of all neighbours. Rules get the neighbours from <see cref="Neighbours"/>, which fills in what is not saved.</summary>
public sealed class Neighbourhood
{
    /// <summary>The date from which the neighbours' growth is counted.</summary>
    public DateTimeOffset FoundedAt { get; set; }

    public List<Neighbour> Neighbours { get; set; } = [];
}

/// <summary>An invented account. Of its <see cref="Data"/> only the fields that have a property here are saved; the rest is computed.</summary>
public sealed class Neighbour : Account
{
    [JsonIgnore]
    public override AccountData Data { get; set; } = new();

    [JsonIgnore]
    public NeighbourRow Row { get; set; } = null!;

    public long Id { get => Data.Id; set => Data.Id = value; }
    public long SchoolId { get => Data.SchoolId; set => Data.SchoolId = value; }
    public double ActivityValue { get => Data.ActivityValue; set => Data.ActivityValue = value; }
}
