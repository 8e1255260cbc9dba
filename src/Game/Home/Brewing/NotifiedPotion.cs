namespace Game;

/// <summary>
/// Opens the field of the potion named in a device notification, once the server has pushed that potion.
/// </summary>
public sealed class NotifiedPotion : GameComponent
{
    readonly GameContextActivationCheck gameContextActivationCheck = new();

    public required CauldronDropField cauldron { get; init; }

    protected override void Created()
    {
        Events<GatherWeedEvents>().CheckNotifiedPotion += potionId =>
        {
            StopRoutines();
            StartRoutine(CheckNotifiedPotion(potionId));
        };
    }

    /// <summary>Another garden is reached over the map: the selector ignores a request for the screen that is open.</summary>
    IEnumerator<Wait> CheckNotifiedPotion(long potionId)
    {
        yield return Wait.Until(() => !gameContextActivationCheck.ActivationInProgress && LevelOf(potionId) != 0);
        var level = LevelOf(potionId);
        if (cauldron.gameLevel == level) yield break;
        if (cauldron.gameLevel != 0)
        {
            Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(WorldmapGameContext), 0);
            yield return Wait.Until(() => cauldron.gameLevel == 0 && !gameContextActivationCheck.ActivationInProgress);
        }
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(GatherWeedsGameContext), level);
    }

    byte LevelOf(long potionId) => cauldron.BrewedPotions.Values.FirstOrDefault(potion => potion.Id == potionId)?.GameLevel ?? 0;
}
