namespace Server;

/// <summary>The letters of a player, and which come next.</summary>
public sealed class Mailbox
{
    /// <summary>The oldest first.</summary>
    public List<Letter> Letters { get; set; } = [];

    /// <summary>How many of the letters of the first hour have come.</summary>
    public int EarlyOnes { get; set; }

    public int DailyOnes { get; set; }
    public DateTimeOffset NextDailyAt { get; set; }
}

/// <param name="Row">Which of the letters in the table it is.</param>
public sealed record Letter(long Id, long Row, DateTime WrittenAt)
{
    /// <summary>And its prizes claimed.</summary>
    public DateTime? ReadAt { get; set; }
}
