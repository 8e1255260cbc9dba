using System.Text.Json.Serialization;

namespace Server;

/// <summary>
/// A saved school. Its members are the accounts whose <see cref="AccountData.SchoolId"/> is <see cref="MasterId"/>; level and seats follow
/// from its glory.
/// </summary>
public sealed class School
{
    /// <summary>The master's user id, which is the school's key.</summary>
    public long MasterId { get; set; }

    public string Name { get; set; } = "";
    public string Announcement { get; set; } = "";
    public SchoolCrestElement[] Crest { get; set; } = [];
    public byte MinCandidateLevel { get; set; }
    public bool AutoApprove { get; set; }
    public long Glory { get; set; }

    /// <summary>Oldest first.</summary>
    public List<Applicant> Applicants { get; set; } = [];

    /// <summary>The accounts that were declined or expelled lately, and the neighbours that have left.</summary>
    public List<StayingAway> StayingAway { get; set; } = [];

    /// <summary>When a neighbour next comes to a player's school; null for the schools of neighbours.</summary>
    public DateTimeOffset? NextCallerAt { get; set; }

    /// <summary>How often a neighbour has come.</summary>
    public int Callers { get; set; }

    public List<ChatLine> Chat { get; set; } = [];

    /// <summary>When a neighbour next says something in the school's chat.</summary>
    public DateTimeOffset NeighboursTalkAt { get; set; }

    /// <summary>The name of the player whom that neighbour answers; null if nobody has spoken.</summary>
    public string? AnswerTo { get; set; }
}

/// <summary>An account, real or invented, that waits for a master's answer.</summary>
public sealed record Applicant(long Id, DateTimeOffset AppliedAt);

/// <param name="MayApplyAt">
/// When a player whom the master has sent away may try again. Null in older worlds, which also list players who left by themselves.
/// </param>
public sealed record StayingAway(long Id, DateTimeOffset Until, DateTimeOffset? MayApplyAt = null);

/// <summary>What an account has done for its present school.</summary>
public sealed class Membership
{
    public long Glory { get; set; }

    /// <summary>When the account joined or, if that is later, when it was last there: at a player's login, at a neighbour's offering.</summary>
    public DateTimeOffset SeenAt { get; set; }

    /// <summary>Counts only for moments, so it is not saved.</summary>
    [JsonIgnore]
    public DateTimeOffset JoinedAt { get; set; }
}
