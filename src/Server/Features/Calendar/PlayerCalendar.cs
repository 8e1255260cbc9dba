using System.Text.Json.Serialization;

namespace Server;

/// <summary>Where one player stands in the timed events.</summary>
public sealed class PlayerCalendar
{
    /// <summary>The events that have started, by code.</summary>
    public Dictionary<string, EventState> Events { get; set; } = [];

    /// <summary>The earliest time for the next change. Not saved, because every login sets it.</summary>
    internal DateTimeOffset QuietUntil { get; set; }
}

/// <param name="Id">New with each run of the event and kept through the pause after it; 0 before the first run.</param>
/// <param name="Round">Counts from 1 in the phase <see cref="EventPhase.Round"/>; else 0.</param>
/// <param name="EndsAt">Null if the phase waits for the player.</param>
public sealed record EventState(long Id, EventPhase Phase, int Round, DateTimeOffset? EndsAt)
{
    public static readonly EventState NotStarted = new(0, EventPhase.None, 0, null);
}

/// <summary>The phases of all events. <see cref="None"/> is the pause, and the time before the first run.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<EventPhase>))]
public enum EventPhase { None, Announced, Active, Passive, Invited, Round, Claim, Day, Night }
