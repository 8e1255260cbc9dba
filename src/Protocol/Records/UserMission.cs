namespace RPC;

public enum MissionStatus { Ready, Accepted, Accomplished }

/// <summary>A timed task on the player's mission board.</summary>
public sealed class UserMission
{
    public long Id { get; set; }
    public long Kind { get; set; }

    /// <summary>The remaining time, in seconds.</summary>
    public long Duration { get; set; }

    public long FullDuration { get; set; }
    public MissionStatus Status { get; set; }

    /// <summary>A text key in the category "Mission".</summary>
    public string Name { get; set; } = "";

    public MultiCurrency Reward { get; set; } = new();

    /// <summary>An extra material reward; null if there is none.</summary>
    public UserMaterial? Material { get; set; }

    /// <summary>The remaining seconds that the client last displayed. A field, so that it is not serialized.</summary>
    public long LastDuration;

    /// <summary>The time at which the mission ends, in seconds of the client's real-time clock.</summary>
    public double EndsAt;
}
