namespace RPC;

/// <summary>A school. Its key is <see cref="MasterUserId"/>, not <see cref="Id"/>.</summary>
public sealed class UserSchool
{
    public const int MaxAnnouncementLength = 120;

    public int Id { get; set; }
    public long MasterUserId { get; set; }
    public string MasterName { get; set; } = "";
    public string Name { get; set; } = "";
    public byte Level { get; set; }
    public long Glory { get; set; }
    public SchoolCrestElement[] Crest { get; set; } = [];
    public string Announcement { get; set; } = "";

    /// <summary>The minimum player level for applicants.</summary>
    public byte MinCandidateLevel { get; set; }

    /// <summary>Applicants join at once, without the master's approval.</summary>
    public bool AutoApprove { get; set; }

    public int MaxMemberCount { get; set; }
    public int MemberCount { get; set; }
    public double TotalPower { get; set; }
}

/// <summary>A school in short. No call sends it yet.</summary>
public sealed class SchoolItem
{
    public int Id { get; set; }
    public long MasterUserId { get; set; }
    public string MasterName { get; set; } = "";
    public string Name { get; set; } = "";
    public byte Level { get; set; }
    public long Glory { get; set; }
}

public sealed class SchoolMemberItem
{
    public long UserId { get; set; }
    public long MasterUserId { get; set; }
    public string Name { get; set; } = "";
    public double Power { get; set; }
    public long Glory { get; set; }

    /// <summary>The member's rank in the school; 0 for the master.</summary>
    public int Rank { get; set; }

    public DateTime LastAuthorized { get; set; }
    public Item? Class1Item { get; set; }
}

public sealed class SchoolApplication
{
    public long MasterUserId { get; set; }
    public long UserId { get; set; }
    public string Name { get; set; } = "";
    public double Power { get; set; }
    public byte Level { get; set; }
    public Item? Class1Item { get; set; }
}

/// <summary>One part of a school's crest.</summary>
public class SchoolCrestElement
{
    /// <summary>The types of parts. A crest has one of each. The gradient is the shade over the texture; its kind 0 is none.</summary>
    public const byte Shape = 1, Texture = 2, Gradient = 3, Accessory = 4, Emblem = 5;

    public byte Type { get; set; }
    public byte Kind { get; set; }
}

public sealed class SchoolCrestStoreElement : SchoolCrestElement
{
    /// <summary>The school level that unlocks the element.</summary>
    public byte AccessLevel { get; set; }

    public MultiCurrency Price { get; set; } = new();
}

/// <summary>A donation that the player can make to the school in return for glory and experience.</summary>
public sealed class UserEdification
{
    public byte Kind { get; set; }
    public MultiCurrency Price { get; set; } = new();
    public ulong Glory { get; set; }
    public ulong Experience { get; set; }
}

public sealed class UserGloryHistory
{
    public ulong GloryGain { get; set; }
    public DateTime GloryGainTimestampUTC { get; set; }
}
