/*
 * Ties the cotton game's events to the round logic of its base classes. Activating its context
 * raises OpenGame, on which the bush and the rope prepare themselves; misses become a remark, and
 * the zone of the catch goes to the base class.
 */
namespace Game;

/// <summary>The cotton game: a claw swings over a bush, and what it touches when it closes is what the player gets.</summary>
public sealed class CollectCottonController : SwingGameController
{
    public required BushPopulator bush { get; init; }
    public required Remark remark { get; init; }

    protected override string GameContextName => nameof(CollectCottonGameContext);

    static CollectCottonEvents Cotton => Events<CollectCottonEvents>();

    protected override void Created()
    {
        base.Created();
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == GameContextName) Cotton.OpenGame?.Invoke();
        };
        Cotton.StartGame += () => TryStart();
        Cotton.StopGame += () => TryStop();
        Cotton.CaughtNothing += () => remark.Say(Terms.Screens.CollectCotton_CaughtNothingText);
        Cotton.TryAgain += TryAgain;
        Cotton.TargetZoneHit += OnTargetZoneHit;
    }

    /// <summary>
    /// Nothing to do: BushPopulator picks the level's picture itself when the context is being
    /// activated.
    /// </summary>
    protected override void Open() { }

    protected override void Close() => Cotton.CloseGame?.Invoke();

    protected override void ShowRewards(UserMaterialReward[] rewards) => bush.ShowRewards(rewards);
}
