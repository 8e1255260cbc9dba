using System.Text.Json.Serialization;

namespace Server;

/// <summary>A player's offered, running and accomplished missions.</summary>
public sealed class MissionBoard
{
    [JsonPropertyName("Places")]
    public List<MissionSlot> Slots { get; set; } = [];

    /// <summary>When the refresh cooldown ends; null if none is running.</summary>
    public DateTimeOffset? RefreshAt { get; set; }
}

public sealed class MissionSlot
{
    /// <summary>Null while the slot is empty.</summary>
    public UserMission? Mission { get; set; }

    /// <summary>When the accepted mission ends or the empty slot is refilled; null in any other state.</summary>
    public DateTimeOffset? DueAt { get; set; }
}
