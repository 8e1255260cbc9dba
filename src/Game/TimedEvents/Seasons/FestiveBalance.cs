namespace Game;

/// <summary>Shows the player's festive currency with the sign of one season, also when there is none of it.</summary>
public sealed class FestiveBalancePresenter : AccountDisplay
{
    public required UIMultiCurrencyControl multiCurrencyControl { get; init; }
    public required string eventCode { get; init; }

    protected override void Show(AccountData account) => multiCurrencyControl.Setup(
        new() { Festive = account.Balance.Festive }, new() { seasonedEventCode = eventCode, preferableCurrency = PreferableCurrency.Festive });
}

public sealed class FestiveBalanceButton() : EventButton<SeasonedManagerEvents>(season => season.OpenFestivePremiumWindow?.Invoke());

/// <summary>Shows the festive balance while something can be bought with it.</summary>
public sealed class FestiveBalanceButtonActivator : GameObjectHider
{
    protected override void SubscribeToActivationEvent()
    {
        SetGOActive(false);
        var season = Events<SeasonedManagerEvents>();
        season.SeasonedEventPhaseStarted += (_, phase, _, _) => SetGOActive(phase is SeasonedEventPhase.Active or SeasonedEventPhase.Passive);
        season.SeasonedEventActive += (on, _) =>
        {
            if (!on) SetGOActive(false);
        };
        Events<SystemEvents>().AccountDataUnavailable += () => SetGOActive(false);
    }
}

public sealed class SeasonedEventButton() : EventButton<SeasonedManagerEvents>(season => season.SeasonedEventButtonPressed?.Invoke());

/// <summary>Shows the season's button from the announcement to the end.</summary>
public sealed class SeasonedEventButtonInterfaceActivator : GameObjectHider
{
    protected override void SubscribeToActivationEvent()
    {
        SetGOActive(false);
        var season = Events<SeasonedManagerEvents>();
        season.SeasonedEventActive += (on, _) => SetGOActive(on);
        season.SeasonedEventPhaseStarted += (_, phase, _, _) => SetGOActive(phase != SeasonedEventPhase.None);
    }
}
