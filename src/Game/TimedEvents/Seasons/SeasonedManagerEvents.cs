namespace Game;

public sealed class SeasonedManagerEvents : IEventProvider
{
    /// <summary>A seasonal event has started or ended. The second argument is its code, which is empty at the end.</summary>
    public EVEvent<bool, string>? SeasonedEventActive;

    /// <summary>A seasonal event has entered a phase. The last arguments are the local time at which it began and its length in seconds.</summary>
    public EVEvent<string, SeasonedEventPhase, DateTime, long>? SeasonedEventPhaseStarted;

    /// <summary>Opens the gem window where gems are exchanged for festive currency. Does nothing between seasons.</summary>
    public EVEvent? OpenFestivePremiumWindow;

    /// <summary>Opens the shop; during a seasonal event, on the seasonal tab.</summary>
    public EVEvent? OpenSeasonedShopWindow;
}
