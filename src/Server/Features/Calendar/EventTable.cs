namespace Server;

[Table("events")]
public sealed record EventTable(EventRow[] Events) : ICheckedTable
{
    public EventRow Row(string code) =>
        Array.Find(Events, row => row.Code == code) ?? throw new ArgumentException($"events.json has no event {code}");

    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        foreach (var fault in Tables.Duplicates(Events, row => row.Code)) yield return fault;
        string[] needed = [PrizeParties.Code, Winter.Code, Shaft.Code, RedEnvelopes.Code];
        foreach (var code in needed.Where(code => !Array.Exists(Events, row => row.Code == code))) yield return $"there is no event {code}";
        foreach (var row in Events)
        {
            if (row.Phases.Length == 0) yield return $"{row.Code} has no phases";
            if (row.Pause < 0) yield return $"{row.Code} has a negative pause";
            if (row.Phases.DistinctBy(phase => (phase.Phase, phase.Round)).Count() < row.Phases.Length) yield return $"{row.Code} has a phase twice";
            if (row.Phases is [{ WhileAway: true }, ..]) yield return $"{row.Code} cannot start while the player is away";
            foreach (var phase in row.Phases)
            {
                if (phase.Phase == EventPhase.None || !Enum.IsDefined(phase.Phase)) yield return $"{row.Code} cannot have the phase {phase.Phase}";
                if (phase.Seconds <= 0 || phase.FirstSeconds <= 0) yield return $"{phase.Phase} of {row.Code} must last longer than 0 seconds";
                if (phase.Seconds is null != phase.WaitsForPlayer) yield return $"{phase.Phase} of {row.Code} needs either Seconds or WaitsForPlayer";
            }
        }
    }
}

/// <param name="Pause">Seconds between two runs; with 0 the first phase follows the last.</param>
/// <param name="FromAccountAge">Seconds since the account was created, before which the event does not start.</param>
public sealed record EventRow(string Code, byte FromLevel, PhaseRow[] Phases, int Pause, int FromAccountAge = 0)
{
    /// <summary>The remaining phases of the run. None if the state's phase is not in the table any more.</summary>
    public IEnumerable<PhaseRow> PhasesAfter(EventState state) =>
        Phases.SkipWhile(phase => (phase.Phase, phase.Round) != (state.Phase, state.Round)).Skip(1);

    public PhaseRow PhaseAfter(EventState state) =>
        PhasesAfter(state).FirstOrDefault() ?? (state.Phase == EventPhase.None || Pause == 0 ? Phases[0] : new(EventPhase.None, Pause));
}

/// <param name="FirstSeconds">The length of an event's first phase in the player's first run, if it differs.</param>
/// <param name="WhileAway">The phase begins when the previous one ends, even if the player is not logged in.</param>
public sealed record PhaseRow(
    EventPhase Phase, int? Seconds, int? FirstSeconds = null, int Round = 0, bool WhileAway = false, bool WaitsForPlayer = false);
