namespace Game;

/// <summary>
/// Connects the three gathering games with the panel that they share. A game is named by its type (1 wood, 2 metal, 3 cotton) and game level.
/// </summary>
public sealed class CollectGameEvents : IEventProvider
{
    /// <summary>Requests an extra attempt.</summary>
    public EVEvent<byte, byte>? PurchaseAttempt;

    /// <summary>The attempts that are left, and how many extra ones can still be had.</summary>
    public EVEvent<byte, byte, ushort, ushort>? AttemptsAvailable;

    /// <summary>The player has gained materials, on whatever screen.</summary>
    public EVEvent<List<MaterialDelta>>? MaterialsCollected;

    /// <summary>The player is being told about gained materials.</summary>
    public EVEvent? RewardAnnounced;

    /// <summary>Arguments: the price, whether a video can be watched instead, and the actions for paying and for watching.</summary>
    public EVEvent<MultiCurrency, bool, Action, Action>? OpenPurchaseCraftAttemptWindow;
    public EVEvent? ClosePurchaseCraftAttemptWindow;
    public EVEvent? PurchaseAttemptButtonPressed;
}
