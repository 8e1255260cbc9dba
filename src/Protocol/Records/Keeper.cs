namespace RPC;

/// <summary>The house spirit that lives with a player and goes visiting.</summary>
public sealed class Keeper
{
    public long Id { get; set; }
    public ushort Kind { get; set; }

    /// <summary>Whose keeper it is.</summary>
    public long UserId { get; set; }

    public bool NotAtHome { get; set; }

    /// <summary>The other player of the visit.</summary>
    public long AlienUserId { get; set; }
}
