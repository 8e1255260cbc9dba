namespace Game;

/// <summary>Shows the cauldron item from the player's room, or a default cauldron if the room has none.</summary>
public sealed class CauldronPresentation : GameComponent
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }
    public required SceneObject defaultCauldron { get; init; }

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(GatherWeedsGameContext)) Setup();
        };
        Events<RoomEvents>().ItemAddedToRoom += _ => Setup();
        Events<RoomEvents>().ItemRemovedFromRoom += _ => Setup();
    }

    void Setup()
    {
        var cauldron = Service<HomeAccountDataProvider>().Data?.LoungeItems.Find(item => item.Class == ItemClass.Cauldron);
        uiItemPresentation.Create(cauldron);
        defaultCauldron.Active = cauldron is null;
    }
}
