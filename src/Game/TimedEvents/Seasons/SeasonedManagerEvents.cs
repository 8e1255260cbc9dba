namespace Game;

public sealed class SeasonedManagerEvents : IEventProvider
{
    /// <summary>Opens the shop; during a seasonal event, on the seasonal tab.</summary>
    public EVEvent? OpenSeasonedShopWindow;
}
