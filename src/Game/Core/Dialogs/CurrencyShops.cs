namespace Game;

/// <summary>Where a player who has too little of a currency gets more of it.</summary>
static class CurrencyShops
{
    /// <summary>Null while nobody sells the currency. Without a currency it is the premium one.</summary>
    public static Action? Opener(PreferableCurrency currency) => currency switch
    {
        PreferableCurrency.Ingame => () => EVGlobal.Events<PremiumShopWindowEvents>().OpenExchangePremiumWindow?.Invoke(),
        PreferableCurrency.Festive when IsOpen(Service<SeasonedManager>().CurrentSeasonedEventPhase) =>
            () => EVGlobal.Events<SeasonedManagerEvents>().OpenFestivePremiumWindow?.Invoke(),
        PreferableCurrency.Lixi when IsOpen(Service<LixiManager>().currentEventPhase) && !Service<IAPManager>().IsClosed =>
            () => EVGlobal.Events<LixiEvents>().OpenLixiShopWindow?.Invoke(),
        PreferableCurrency.Default or PreferableCurrency.Premium when !Service<IAPManager>().IsClosed =>
            () => EVGlobal.Events<PremiumShopWindowEvents>().OpenPremiumShopWindow?.Invoke(),
        _ => null
    };

    public static Term Sign(PreferableCurrency currency) => currency switch
    {
        PreferableCurrency.Festive => "{moon}",
        PreferableCurrency.Lixi => "{acorn}",
        _ => "{gem}"
    };

    static bool IsOpen(SeasonedEventPhase phase) => phase is SeasonedEventPhase.Active or SeasonedEventPhase.Passive;

    static T Service<T>() where T : class => EVGlobal.Instance.Get<T>();
}
