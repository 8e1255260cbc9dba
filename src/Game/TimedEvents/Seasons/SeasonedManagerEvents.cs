namespace Game;

public sealed class SeasonedManagerEvents : IEventProvider
{
    /// <summary>Opens the shop, while there is a season at its own page.</summary>
    public EVEvent? OpenSeasonedShopWindow;
}
