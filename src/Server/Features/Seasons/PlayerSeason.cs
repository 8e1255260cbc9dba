namespace Server;

/// <summary>What one player has won in the season.</summary>
public sealed class PlayerSeason
{
    /// <summary>The festive currency from victories since the day began. A day begins with its first such victory.</summary>
    public double WonToday { get; set; }
    public DateTimeOffset DayEndsAt { get; set; }

    /// <summary>The ends of seasons that the player has not seen yet, oldest first.</summary>
    public List<SeasonOutcome> Outcomes { get; set; } = [];
}

/// <param name="EventId">The run of the event, as in the <see cref="Calendar"/>.</param>
/// <param name="Festive">The festive currency taken, which may be 0.</param>
/// <param name="Ingame">The coins given for it.</param>
public sealed record SeasonOutcome(long EventId, double Festive, double Ingame);
