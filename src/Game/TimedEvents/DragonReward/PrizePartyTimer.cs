namespace Game;

/// <summary>Counts down to the coming prize party.</summary>
public sealed class PrizePartyTimer : GameComponent
{
    public required Countdown timerText { get; init; }

    /// <summary>Shows no time until the first party is announced.</summary>
    protected override void Created()
    {
        timerText.Clear();
        LocalHub.EvtOnPrizePartyTimerSet += (timeLeft, _) => Set(timeLeft);
        Events<SystemEvents>().AccountDataUnavailable += timerText.Clear;
    }

    /// <param name="timerValue">The time left, in units of 100 nanoseconds.</param>
    public void Set(long timerValue) => timerText.Set(TimeSpan.FromTicks(timerValue).TotalSeconds);
}

/// <summary>Hides the button of the prize party until the first party is announced.</summary>
public sealed class PrizeFundButtonHider : GameObjectHider
{
    protected override void SubscribeToActivationEvent()
    {
        LocalHub.EvtOnPrizePartyTimerSet += (_, _) => SetGOActive(true);
        Events<SystemEvents>().AccountDataUnavailable += () => SetGOActive(false);
        SetGOActive(false);
    }
}

/// <summary>Marks that a party is coming for which the player has no ticket.</summary>
public sealed class TicketNotifier : Notifier
{
    protected override void EventsSubscription()
    {
        LocalHub.EvtOnPrizePartyTimerSet += (_, _) => SetNotifierActive(true);
        LocalHub.EvtOnPrizePartyTicketPurchased += DeactivateNotifier;
        Events<DragonRewardEvents>().OpenPrizeFundWindow += DeactivateNotifier;
        Events<SystemEvents>().AccountDataUnavailable += DeactivateNotifier;
    }
}
