namespace Server;

/// <summary>
/// Takes each player through the phases of the timed events. A phase begins only while the player is logged in and not fighting, and
/// then has its full length, so absence skips none. An event runs only if an <see cref="IEventListener"/> names it.
/// </summary>
public sealed class Calendar(World world, EventTable table, RuleFinder ruleFinder, Push push, TimeProvider time) : ITimed, ILoggingIn
{
    /// <summary>The time without changes after a login and after each change.</summary>
    static readonly TimeSpan QuietTime = TimeSpan.FromMinutes(1);

    ILookup<string, IEventListener> Listeners =>
        field ??= ruleFinder.All<IEventListener>().OrderBy(listener => listener.Order).ToLookup(listener => table.Row(listener.Code).Code);

    internal bool IsSwitchedOn(string code) => Listeners.Contains(code);

    internal EventState StateOf(Player player, string code) => player.Calendar.Events.GetValueOrDefault(code, EventState.NotStarted);

    /// <summary>The seconds left of the phase; 0 if it has no length, or is over and the next one could not begin yet.</summary>
    internal long SecondsLeft(Player player, string code) => time.SecondsUntil(StateOf(player, code).EndsAt ?? default);

    /// <summary>The seconds left of this phase and all later ones before the pause, such as the time until the party.</summary>
    internal long SecondsToEnd(Player player, string code) => StateOf(player, code) is { Phase: not EventPhase.None } state
        ? SecondsLeft(player, code) + table.Row(code).PhasesAfter(state).Sum(phase => phase.Seconds ?? 0)
        : 0;

    /// <summary>Begins the next phase at once and returns it. This is how a rule ends a phase that waits for the player.</summary>
    internal EventState EndPhase(Player player, string code) => Advance(player, table.Row(code));

    void ILoggingIn.LoggingIn(Player player)
    {
        if (!push.IsOnline(player)) CatchUp(player); // a login can come before the server's first beat
        player.Calendar.QuietUntil = time.GetUtcNow() + QuietTime;
    }

    void ITimed.Beat(Player player)
    {
        if (!push.IsOnline(player)) CatchUp(player);
        else if (time.GetUtcNow() >= player.Calendar.QuietUntil && LongestDue(player) is { } row && !IsFighting(player)) Advance(player, row);
    }

    /// <summary>Passes the phases that also begin while the player is away.</summary>
    void CatchUp(Player player)
    {
        foreach (var row in table.Events)
            while (IsDue(player, row) && row.PhaseAfter(StateOf(player, row.Code)).WhileAway) Advance(player, row);
    }

    EventRow? LongestDue(Player player) => table.Events.Where(row => IsDue(player, row)).MinBy(row => StateOf(player, row.Code).EndsAt ?? default);

    bool IsDue(Player player, EventRow row)
    {
        if (!IsSwitchedOn(row.Code)) return false;
        var (state, now) = (StateOf(player, row.Code), time.GetUtcNow());
        return state.Id > 0 ? state.EndsAt <= now : player.Data.Level >= row.FromLevel && now >= player.CreatedAt.AddSeconds(row.FromAccountAge);
    }

    bool IsFighting(Player player) => ruleFinder.All<IFights>().Any(fights => fights.IsFighting(player));

    EventState Advance(Player player, EventRow row)
    {
        var (ended, now) = (StateOf(player, row.Code), time.GetUtcNow());
        var next = row.PhaseAfter(ended);
        var id = next == row.Phases[0] ? world.NewId() : ended.Id;
        var start = next.WhileAway && ended.EndsAt < now ? ended.EndsAt.Value : now;
        var length = ended.Id == 0 ? next.FirstSeconds ?? next.Seconds : next.Seconds;
        var begun = new EventState(id, next.Phase, next.Round, length is { } seconds ? start.AddSeconds(seconds) : null);

        player.Calendar.Events[row.Code] = begun;
        player.Calendar.QuietUntil = now + QuietTime;
        foreach (var listener in Listeners[row.Code]) listener.Changed(player, ended, begun);
        return begun;
    }
}
