namespace Game;

/// <summary>Shows the remaining brewing time.</summary>
public sealed class BrewProgressTimer : GameComponent
{
    public required Countdown timerText { get; init; }

    /// <summary>The elapsed time counts as zero if the device's clock was set back since the potion arrived.</summary>
    public void StartTimer(TemporaryPotion potion) =>
        timerText.Set(potion.ReadyAfter - Math.Max(0, (Scene.Clock.Now - potion.Received).TotalSeconds));

    public void StopTimer() => timerText.Clear();

    protected override void Created() => Events<GatherWeedEvents>().PotionUpdated += potion =>
    {
        if (potion is { ReadyAfter: > 0 }) StartTimer(potion);
        else StopTimer();
    };
}
