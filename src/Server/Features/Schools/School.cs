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
}

/// <summary>An account, real or invented, that waits for a master's answer.</summary>
public sealed record Applicant(long Id, DateTimeOffset AppliedAt);

/// <summary>What an account has done for its present school.</summary>
public sealed class Membership
{
    public long Glory { get; set; }

    /// <summary>When the account joined, or when the player last logged in since.</summary>
    public DateTimeOffset SeenAt { get; set; }
}
