namespace Game;

public sealed class PremiumShopWindowEvents : IEventProvider
{
    /// <summary>Opens the window where gems are bought.</summary>
    public EVEvent? OpenPremiumShopWindow;

    /// <summary>Opens the same window where gems are exchanged for coins.</summary>
    public EVEvent? OpenExchangePremiumWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? ClosePremiumShopWindow;
}
