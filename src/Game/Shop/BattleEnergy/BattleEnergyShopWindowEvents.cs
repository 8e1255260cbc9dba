namespace Game;

public sealed class BattleEnergyShopWindowEvents : IEventProvider
{
    public EVEvent? OpenWindow;
}
