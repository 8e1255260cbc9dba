namespace Server;

/// <summary>What a player has to do with the prize parties.</summary>
public sealed class PartyState
{
    /// <summary>When the time before the coming party began.</summary>
    public DateTimeOffset BeganAt { get; set; }

    /// <summary>Whether the player has a ticket for the coming party.</summary>
    public bool HasTicket { get; set; }

    public DateTimeOffset NextFreeTicketAt { get; set; }

    /// <summary>The shares of all parties that the player has not claimed yet.</summary>
    public MultiCurrency Unclaimed { get; set; } = new();

    /// <summary>The calendar's id of the last party; 0 before the first.</summary>
    public long LastId { get; set; }

    /// <summary>The player's points at the last party.</summary>
    public double LastPoints { get; set; }

    public MultiCurrency LastShare { get; set; } = new();
}
