namespace Game;

public sealed class LixiEventButton() : EventButton<LixiEvents>(lixi => lixi.LixiEventButtonClicked?.Invoke());

public sealed class LixiBalanceButton() : EventButton<LixiEvents>(lixi => lixi.LixiEventButtonClicked?.Invoke());

/// <summary>Shows its object while acorns can be exchanged.</summary>
public abstract class LixiHider : GameObjectHider
{
    protected override void SubscribeToActivationEvent()
    {
        SetGOActive(false);
        Events<LixiEvents>().LixiEventActive += OnLixiEventActive;
    }

    protected virtual void OnLixiEventActive(bool on, SeasonedEventPhase phase) =>
        SetGOActive(on && phase is SeasonedEventPhase.Active or SeasonedEventPhase.Passive);
}

public sealed class LixiEventButtonInterfaceActivator : LixiHider
{
    protected override void OnLixiEventActive(bool on, SeasonedEventPhase phase)
    {
        Debug.Log(this, $"on={on}, phase={phase}");
        base.OnLixiEventActive(on, phase);
    }
}

public sealed class LixiBalanceButtonActivator : LixiHider
{
    protected override void SubscribeToActivationEvent()
    {
        base.SubscribeToActivationEvent();
        Events<SystemEvents>().AccountDataUnavailable += () => SetGOActive(false);
    }
}

/// <summary>Lets the tutorial hide the event's button.</summary>
public sealed class LixiEventButtonHider() : EventHider<LixiEvents>((lixi, show) => lixi.SetLixiEventButtonActive += show);
