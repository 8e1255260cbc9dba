namespace RPC;

/// <summary>A creature that belongs to one player and visits other players' rooms.</summary>
public sealed class Keeper
{
    public long Id { get; set; }
    public ushort Kind { get; set; }

    /// <summary>The id of the keeper's owner.</summary>
    public long UserId { get; set; }

    public bool NotAtHome { get; set; }

    /// <summary>The id of the other player involved in the keeper's visit.</summary>
    public long AlienUserId { get; set; }
}
