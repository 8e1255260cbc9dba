namespace Game;

public sealed class BattleEnergyShopWindowEvents : IEventProvider
{
    public EVEvent? OpenWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseWindow;

    /// <summary>An offer was tapped.</summary>
    public EVEvent<BattleEnergyOfferProduct>? BattleEnergyOfferProductSelected;

    /// <summary>An offer was confirmed, by its price button or a second tap.</summary>
    public EVEvent<BattleEnergyOfferProduct>? BuyBattleEnergy;

    // Unused.
    public EVEvent<BattleEnergyOfferProduct>? InvokeBattleEnergyOfferProduct;
}
