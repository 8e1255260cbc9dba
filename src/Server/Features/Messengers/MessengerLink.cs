namespace Server;

/// <summary>A player's link with a messenger.</summary>
public sealed record MessengerLink(string Messenger)
{
    public MessengerStatus Status { get; set; }

    /// <summary>The last part of the address of the page that completes the link; null when it has been completed.</summary>
    public string? Token { get; set; }

    /// <summary>When the link completes by itself; null once the page has been visited, because then its button decides.</summary>
    public DateTimeOffset? CompletesAt { get; set; }
}

[Table("messengers")]
public sealed class MessengerTable : List<MessengerRow>;

/// <param name="AsksForConsent">The player must agree in the game before the messenger is linked.</param>
public sealed record MessengerRow(string Name, bool AsksForConsent = false);
