namespace RPC;

public enum MissionStatus { Ready, Accepted, Accomplished }

/// <summary>An errand on the player's board.</summary>
public sealed class UserMission
{
    public long Id { get; set; }
    public long Kind { get; set; }

    /// <summary>Seconds still to run.</summary>
    public long Duration { get; set; }

    public long FullDuration { get; set; }
    public MissionStatus Status { get; set; }

    /// <summary>The name of a text in the category "Mission".</summary>
    public string Name { get; set; } = "";

    public MultiCurrency Reward { get; set; } = new();

    /// <summary>What it brings besides; null for nothing.</summary>
    public UserMaterial? Material { get; set; }

    /// <summary>The seconds as the client last showed them. A field, because fields do not travel.</summary>
    public long LastDuration;

    /// <summary>When it is done, in the real seconds of the client's clock.</summary>
    public double EndsAt;
}
