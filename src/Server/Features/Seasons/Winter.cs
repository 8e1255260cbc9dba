namespace Server;

/// <summary>The winter season: tells its phases, and exchanges the festive currency that is left at its end.</summary>
public sealed class Winter(SeasonTable table, Calendar calendar, Letters letters, Purse purse, Push push) : IEventListener
{
    internal const string Code = "WINTER";

    string IEventListener.Code => Code;
    Greeting IGreeting.Order => Greeting.Seasons;

    void IEventListener.Changed(Player player, EventState ended, EventState begun)
    {
        if (begun.Phase == EventPhase.None) End(player, ended.Id);
        else PushPhase(player, push.To(player));
        if (begun.Phase == EventPhase.Active) letters.Deliver(player, "Season start");
    }

    void IGreeting.Greet(Player player, IClient client)
    {
        foreach (var outcome in player.Season.Outcomes) PushOutcome(outcome, client);
        if (PhaseOf(player) != EventPhase.None) PushPhase(player, client); // last, because an outcome ends the season for the game
    }

    /// <summary>The code of the running season, else of a special event that runs, else empty.</summary>
    public string GetSeasonedEvent(Player player) =>
        Array.Find([Code, RedEnvelopes.Code], code => calendar.StateOf(player, code).Phase != EventPhase.None) ?? "";

    /// <summary>Until then the outcome is pushed at each login.</summary>
    public bool AcceptSeasonEventFinish(Player player, long eventId) => player.Season.Outcomes.RemoveAll(outcome => outcome.EventId == eventId) > 0;

    [Command("festive ID MOONS ACORNS: gives festive currency and lixi")]
    internal string Festive(Player player, long moons, long acorns)
    {
        purse.Give(player, new() { Festive = moons, Lixi = acorns });
        return $"{player.Data.Balance}";
    }

    internal EventPhase PhaseOf(Player player) => calendar.StateOf(player, Code).Phase;

    void End(Player player, long eventId)
    {
        var festive = player.Data.Balance.Festive;
        var outcome = new SeasonOutcome(eventId, festive, Math.Ceiling(festive * table.Winter.LeftoverToCoins));
        purse.Exchange(player, new() { Festive = outcome.Festive }, new() { Ingame = outcome.Ingame });
        player.Season.Outcomes.Add(outcome);
        PushOutcome(outcome, push.To(player));
    }

    void PushPhase(Player player, IClient client) =>
        client.OnSeasonedEventPhase(Code, PhaseOf(player).ToProtocol(), calendar.SecondsLeft(player, Code));

    static void PushOutcome(SeasonOutcome outcome, IClient client) => client.OnSeasonedEventFinished(
        outcome.EventId, Code, new() { Festive = outcome.Festive, SeasonedEventCode = Code }, [new() { Ingame = outcome.Ingame }]);
}

static class SeasonPhases
{
    public static SeasonedEventPhase ToProtocol(this EventPhase phase) => phase switch
    {
        EventPhase.Announced => SeasonedEventPhase.Announce,
        EventPhase.Active => SeasonedEventPhase.Active,
        EventPhase.Passive => SeasonedEventPhase.Passive,
        _ => SeasonedEventPhase.None,
    };
}
