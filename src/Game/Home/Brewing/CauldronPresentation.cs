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
        Events<RoomEvents>().ItemAddedToRoom += UpdateCauldron;
        Events<RoomEvents>().ItemRemovedFromRoom += UpdateCauldron;
    }

    void UpdateCauldron(long itemId) => Setup();

    void Setup()
    {
        var cauldron = Service<HomeAccountDataProvider>().Data?.LoungeItems.Find(item => item.Class == ItemClass.Cauldron);
        if (cauldron is null) ShowDefaultCauldron();
        else ShowUserCauldron(cauldron);
    }

    void ShowUserCauldron(Item cauldron)
    {
        defaultCauldron.Active = false;
        uiItemPresentation.Create(cauldron);
    }

    void ShowDefaultCauldron()
    {
        defaultCauldron.Active = true;
        uiItemPresentation.Remove();
    }
}
