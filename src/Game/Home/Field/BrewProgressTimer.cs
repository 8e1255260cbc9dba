/*
 * Restarts the countdown at each potion update, less the time since the potion was received: 60
 * seconds received 10 seconds ago gives 50. Without a potion the countdown is left as it was.
 */
namespace Game;

/// <summary>Shows the remaining brewing time.</summary>
public sealed class BrewProgressTimer : GameComponent
{
    public required Countdown Countdown { get; init; }

    protected override void Created() => Events<GatherWeedEvents>().PotionUpdated += potion =>
    {
        if (potion is not null) Countdown.Set(potion.ReadyAfter - (Scene.Clock.Now - potion.Received).TotalSeconds);
    };
}
