namespace RPC;

/// <summary>An amount of one material, owned by the player or required by a receipt.</summary>
public sealed class UserMaterial
{
    public long Id { get; set; }
    public int Kind { get; set; }
    public ulong Amount { get; set; }
}

/// <summary>The player's remaining attempts at one gathering game on one game level.</summary>
public sealed class UserCraftAttempt
{
    /// <summary>The gathering game: 1 wood, 2 metal, 3 cotton.</summary>
    public byte GameType { get; set; }

    public byte GameLevel { get; set; }
    public ushort Attempts { get; set; }

    /// <summary>How many more attempts the player may buy.</summary>
    public ushort AddedAttemptsLeft { get; set; }
}

/// <summary>The material awarded for a hit in one zone of a gathering game.</summary>
public sealed class UserMaterialReward
{
    public long Id { get; set; }
    public byte GameType { get; set; }
    public byte GameLevel { get; set; }
    public byte ZoneId { get; set; }
    public int MaterialKind { get; set; }
    public ulong MaterialAmount { get; set; }
}
