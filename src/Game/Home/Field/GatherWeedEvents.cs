namespace Game;

/// <summary>Events of the weed field, its cauldron and its potion.</summary>
public sealed class GatherWeedEvents : IEventProvider
{
    // Weeds.
    public EVEvent<float>? WeedGrowProgress;
    public EVEvent<GameCell>? WeedGrown;

    /// <summary>Carries the pad whose weed was removed.</summary>
    public EVEvent<GameCell>? WeedRemoved;

    /// <summary>Carries the pad that the merged weed was dragged from.</summary>
    [AudioBinding] public EVEvent<GameCell>? WeedsMerged;
    public EVEvent? AccelerateWeedGrowth;

    /// <summary>True when no pad is free, so that nothing grows; false when something grows again.</summary>
    public EVEvent<bool>? FieldFull;

    /// <summary>The player has watered while nothing grows.</summary>
    public EVEvent? WateredInVain;

    /// <summary>The player has started dragging a weed.</summary>
    public EVEvent<Weed>? WeedLifted;
    public EVEvent? WeedLetGo;

    // The cauldron.
    public EVEvent<Weed>? AddWeedToCauldron;
    public EVEvent<Weed>? WeedAddedToCauldron;
    [AudioBinding] public EVEvent? BrewPotion;
    [AudioBinding] public EVEvent? AcceleratePotionBrewing;

    // The potion of the open field; null if there is none.
    public EVEvent<TemporaryPotion>? OpenPotionBrewedDialog;
    public EVEvent? ClosePotionBrewedDialog;
    public EVEvent<TemporaryPotion?>? PotionUpdated;

    /// <summary>The player has pressed the notice about the potion with this id.</summary>
    public EVEvent<long>? CheckNotifiedPotion;

    // Show, hide or disable controls, mostly during the tutorial.
    public EVEvent<bool>? SetAccelerateButtonActive;
    public EVEvent<bool>? SetBrewButtonActive;
    public EVEvent<bool>? SetGameCellUnlockButtonActive;
    public EVEvent<bool>? SetStorePotionButtonActive;
    public EVEvent<bool>? SetAccelerateBrewButtonActive;
    public EVEvent<bool>? EnableWeedDrop;

    // Speeding up a potion. Arguments: price, whether a video is available, purchase action, video action.
    public EVEvent<MultiCurrency, bool, Action, Action>? OpenAcceleratePotionBrewingWindow;

    [CloseWindowOnDeactivateContext(nameof(GatherWeedsGameContext))]
    public EVEvent? CloseAcceleratePotionBrewingWindow;
    public EVEvent? PurchasePotionAccelerationButtonPressed;

    // Buying a weed pad. Arguments: price, whether a video is available, game level, purchase action, video action.
    public EVEvent? BuyExtraGameCell;
    public EVEvent<MultiCurrency, bool, byte, Action, Action>? OpenGetWeedPadWindow;

    [CloseWindowOnDeactivateContext(nameof(GatherWeedsGameContext))]
    public EVEvent? CloseGetWeedPadWindow;
    public EVEvent? PurchaseWeedPadButtonPressed;

    // Unused.
    public EVEvent<byte>? StartGatherWeeds;
    public EVEvent? StopGatherWeeds;
    public EVEvent<bool>? SetGatherWeedsCloseButtonInterfaceActive;
}
