namespace Server;

/// <summary>Console commands that show and move a player's timed events.</summary>
public sealed class CalendarCommands(Calendar calendar, EventTable table) : IRules
{
    [Command("calendar ID: where a player stands in each timed event")]
    internal string Calendar(Player player) => string.Join('\n', table.Events.Select(row => Describe(player, row)));

    /// <summary>Passes through the phases in between, so that the listeners hear of each, as they would in play.</summary>
    [Command("phase ID CODE NAME|next: moves a player's event on to the named phase or the next one, whatever the player's level")]
    internal string Phase(Player player, string code, string name)
    {
        var row = Array.Find(table.Events, row => Matches(row.Code, code))
            ?? throw new UsageException($"The events are {string.Join(", ", table.Events.Select(row => row.Code))}");
        var names = row.Phases.Select(phase => $"{phase.Phase}").Distinct().ToList();
        if (row.Pause > 0) names.Add(nameof(EventPhase.None));
        var isNext = Matches("next", name);
        if (!isNext && !names.Exists(known => Matches(known, name))) throw new UsageException($"{row.Code} has {string.Join(", ", names)}");
        if (!calendar.IsSwitchedOn(row.Code)) return Describe(player, row);

        EventState begun;
        do begun = calendar.EndPhase(player, row.Code);
        while (!isNext && !Matches($"{begun.Phase}", name));
        return Describe(player, row);
    }

    string Describe(Player player, EventRow row)
    {
        if (!calendar.IsSwitchedOn(row.Code)) return $"{row.Code}: switched off, because no rule listens to it";
        var state = calendar.StateOf(player, row.Code);
        if (state.Id == 0) return $"{row.Code}: not started, from level {row.FromLevel}";
        var phase = state.Round > 0 ? $"{state.Phase} {state.Round}" : $"{state.Phase}";
        var left = state.EndsAt is null ? "waits for the player" : $"{TimeSpan.FromSeconds(calendar.SecondsLeft(player, row.Code))} left";
        return $"{row.Code}: {phase}, {left} (event {state.Id})";
    }

    static bool Matches(string name, string typed) => name.Equals(typed, StringComparison.OrdinalIgnoreCase);
}
