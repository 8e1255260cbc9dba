namespace Game;

public sealed class PremiumShopWindowEvents : IEventProvider
{
    public EVEvent? OpenPremiumShopWindow;
}
