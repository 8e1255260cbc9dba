using System.Text.Json.Serialization;

namespace Server;

/// <summary>A player's letters, and the counters that select the next ones.</summary>
public sealed class Mailbox
{
    /// <summary>The oldest first.</summary>
    public List<Letter> Letters { get; set; } = [];

    /// <summary>The number of "Minute n" letters delivered.</summary>
    [JsonPropertyName("EarlyOnes")]
    public int TimedCount { get; set; }

    /// <summary>The number of daily letters delivered.</summary>
    [JsonPropertyName("DailyOnes")]
    public int DailyCount { get; set; }

    public DateTimeOffset NextDailyAt { get; set; }
}

/// <param name="Row">The id of the <see cref="LetterRow"/> that selects the letter's text.</param>
public sealed record Letter(long Id, long Row, DateTimeOffset WrittenAt)
{
    /// <summary>The sender's prizes, which replace the row's; null for the row's.</summary>
    public GiftRow[]? Prizes { get; init; }

    /// <summary>The reward of a team battle, as the JSON text that the client reads; null without one.</summary>
    public string? Payload { get; init; }

    /// <summary>When the letter was read and its prizes were claimed; null while unread.</summary>
    public DateTimeOffset? ReadAt { get; set; }
}
