namespace Game;

/// <summary>Counts down how long the shaft will hold. It rests at the whole days once the seconds of the round are over.</summary>
public sealed class ShaftEventCollapseTimer : GameComponent
{
    public bool showDays { get; init; }
    public bool showSeconds { get; init; } = true;

    Countdown timerText => field ??= Owner.All<Countdown>().First();

    protected override void Created()
    {
        timerText.Format = new(showDays ? DayFormat.UntilOver : DayFormat.AsHours, HidesSeconds: !showSeconds);
        Events<ShaftEventInterfaceEvents>().StartCollapseTimer += OnStartCollapseTimer;
        Events<ShaftEventInterfaceEvents>().StopCollapseTimer += OnStopCollapseTimer;
    }

    void OnStartCollapseTimer(DateTime start, int daysLeft, long secondsLeft)
    {
        Log.Info($"[{nameof(ShaftEventCollapseTimer)}.RunTimer.{Owner.Name}] Running timer for {secondsLeft} seconds");
        timerText.Set((start - Scene.Clock.Now).TotalSeconds + secondsLeft, daysLeft);
        Owner.Hidden = false;
    }

    void OnStopCollapseTimer()
    {
        timerText.Clear();
        Owner.Hidden = true; // the caption would stand there alone
    }
}

/// <summary>Shows the embers only at the shaft.</summary>
public sealed class ShaftEventFireParticleController : GameObjectHider
{
    protected override void SubscribeToActivationEvent()
    {
        SetGOActive(false);
        Events<GameContextEvents>().GameContextActivated += (name, _) => SetGOActive(name == nameof(ShaftEventGameContext));
    }
}
