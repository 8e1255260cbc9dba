namespace RPC;

/// <summary>So much of one material, owned or needed.</summary>
public sealed class UserMaterial
{
    public long Id { get; set; }
    public int Kind { get; set; }
    public ulong Amount { get; set; }
}

/// <summary>How often a gathering game may be played in a place.</summary>
public sealed class UserCraftAttempt
{
    /// <summary>1 wood, 2 metal, 3 cotton.</summary>
    public byte GameType { get; set; }

    public byte GameLevel { get; set; }
    public ushort Attempts { get; set; }

    /// <summary>How many more may still be bought.</summary>
    public ushort AddedAttemptsLeft { get; set; }
}

/// <summary>What a hit in one zone of a gathering game brings.</summary>
public sealed class UserMaterialReward
{
    public long Id { get; set; }
    public byte GameType { get; set; }
    public byte GameLevel { get; set; }
    public byte ZoneId { get; set; }
    public int MaterialKind { get; set; }
    public ulong MaterialAmount { get; set; }
}
