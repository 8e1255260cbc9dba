namespace Game;

/// <summary>The field, its cauldron and what comes out of it.</summary>
public sealed class GatherWeedEvents : IEventProvider
{
    // Weeds.
    public EVEvent<float>? WeedGrowProgress;
    public EVEvent<GameCell>? WeedGrown;

    /// <summary>The pad that has lost its weed.</summary>
    public EVEvent<GameCell>? WeedRemoved;

    /// <summary>The pad from which a weed came.</summary>
    public EVEvent<GameCell>? WeedsMerged;
    public EVEvent? AccelerateWeedGrowth;

    /// <summary>A hand has taken a weed, and lets it go.</summary>
    public EVEvent<Weed>? WeedLifted;
    public EVEvent? WeedLetGo;

    // The cauldron.
    public EVEvent<Weed>? AddWeedToCauldron;
    public EVEvent<Weed>? WeedAddedToCauldron;
    public EVEvent? BrewPotion;
    public EVEvent? AcceleratePotionBrewing;
    public EVEvent<byte>? StartGatherWeeds;
    public EVEvent? StopGatherWeeds;

    // The potion of the field that is open, or nothing.
    public EVEvent<TemporaryPotion>? OpenPotionBrewedDialog;
    public EVEvent? ClosePotionBrewedDialog;
    public EVEvent<TemporaryPotion?>? PotionUpdated;

    /// <summary>Somebody wants to see this potion: the game leads to it as soon as it can.</summary>
    public EVEvent<long>? CheckNotifiedPotion;

    // What the first steps hold back.
    public EVEvent<bool>? SetGatherWeedsCloseButtonInterfaceActive;
    public EVEvent<bool>? SetAccelerateButtonActive;
    public EVEvent<bool>? SetBrewButtonActive;
    public EVEvent<bool>? SetGameCellUnlockButtonActive;
    public EVEvent<bool>? SetStorePotionButtonActive;
    public EVEvent<bool>? SetAccelerateBrewButtonActive;
    public EVEvent<bool>? EnableWeedDrop;

    // A potion can be hurried by money or by a video.
    public EVEvent<MultiCurrency, bool, Action, Action>? OpenAcceleratePotionBrewingWindow;

    [CloseWindowOnDeactivateContext(nameof(GatherWeedsGameContext))]
    public EVEvent? CloseAcceleratePotionBrewingWindow;
    public EVEvent? PurchasePotionAccelerationButtonPressed;

    // So can one more pad be had. The number is the game level.
    public EVEvent? BuyExtraGameCell;
    public EVEvent<MultiCurrency, bool, byte, Action, Action>? OpenGetWeedPadWindow;

    [CloseWindowOnDeactivateContext(nameof(GatherWeedsGameContext))]
    public EVEvent? CloseGetWeedPadWindow;
    public EVEvent? PurchaseWeedPadButtonPressed;
}
