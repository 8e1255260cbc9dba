namespace Server;

/// <summary>Where the player's errands hang.</summary>
public sealed class ErrandBoard
{
    public List<ErrandPlace> Places { get; set; } = [];

    /// <summary>When all that is only offered may be exchanged again; null for now.</summary>
    public DateTimeOffset? RefreshAt { get; set; }
}

public sealed class ErrandPlace
{
    /// <summary>Null while the place is free.</summary>
    public UserMission? Mission { get; set; }

    /// <summary>When the errand is done, or something new comes to a free place; null when nothing happens by itself.</summary>
    public DateTimeOffset? DueAt { get; set; }
}
