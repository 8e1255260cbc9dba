namespace Game;

/// <summary>Tells everything about the red envelopes whether their event is on, and in which phase.</summary>
public sealed class LixiManager : ServiceProvider<LixiManager>
{
    public string lixiEventCode { get; init; } = "LIXI";

    /// <summary>The phase that the server has told last. Neither the end of the event nor a logout changes it.</summary>
    public SeasonedEventPhase currentEventPhase { get; private set; }

    protected override void Created()
    {
        var system = Events<SystemEvents>();
        system.SpecialSeasonedEventActive += OnSpecialSeasonedEventActive;
        system.SpecialSeasonedEventFinished += OnSpecialSeasonedEventFinished;
        system.SpecialSeasonedEventPhase += (eventCode, phase, _) => OnSpecialSeasonedEventPhase(eventCode, phase);
    }

    void OnSpecialSeasonedEventActive(string eventCode)
    {
        Debug.Log(this, $"Event code={eventCode}");
        Tell(eventCode == lixiEventCode, currentEventPhase);
    }

    void OnSpecialSeasonedEventFinished(string eventCode)
    {
        Debug.Log(this, $"Event code={eventCode}");
        Tell(false, SeasonedEventPhase.None);
    }

    void OnSpecialSeasonedEventPhase(string eventCode, SeasonedEventPhase phase)
    {
        currentEventPhase = phase;
        Debug.Log(this, $"Event code={eventCode}, phase={phase}");
        Tell(eventCode == lixiEventCode && phase is SeasonedEventPhase.Active or SeasonedEventPhase.Passive, phase);
    }

    static void Tell(bool on, SeasonedEventPhase phase) => Events<LixiEvents>().LixiEventActive?.Invoke(on, phase);
}
