namespace Game;

/// <summary>
/// Opens the field of the potion named in a device notification, once the server has pushed that potion. Does not switch screens while a
/// field is open.
/// </summary>
public sealed class NotifiedPotion : GameComponent
{
    readonly GameContextActivationCheck gameContextActivationCheck = new();
    bool potionBrewed;

    public required CauldronDropField Cauldron { get; init; }

    protected override void Created()
    {
        Service<ILocalHub>().EvtOnPotionBrewed += _ => potionBrewed = true;
        Events<GatherWeedEvents>().CheckNotifiedPotion += potionId =>
        {
            StopRoutines();
            potionBrewed = true; // its push may have led to another potion already
            StartRoutine(CheckNotifiedPotion(potionId));
        };
    }

    IEnumerator<Wait> CheckNotifiedPotion(long potionId)
    {
        while (true)
        {
            yield return Wait.Until(() => potionBrewed && !gameContextActivationCheck.ActivationInProgress && LevelOf(potionId) != 0);
            potionBrewed = false;
            if (Cauldron.gameLevel != 0) continue;
            Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(GatherWeedsGameContext), LevelOf(potionId));
            yield break;
        }
    }

    byte LevelOf(long potionId) => Cauldron.BrewedPotions.Values.FirstOrDefault(potion => potion.Id == potionId)?.GameLevel ?? 0;
}
