namespace Server;

/// <summary>A purchase that was charged to a player's practice card.</summary>
/// <param name="Token">The secret in the purchase's receipt.</param>
public sealed record Payment(string Token, string ProductId, DateTimeOffset PaidAt)
{
    /// <summary>Whether the player has received what was paid for.</summary>
    public bool IsCredited { get; set; }

    /// <summary>Whether the game has confirmed the purchase. Until then the store delivers it again at each login.</summary>
    public bool IsConfirmed { get; set; }
}
