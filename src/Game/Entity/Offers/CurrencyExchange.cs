namespace Game;

/// <summary>What all lists of exchange offers do when one is chosen.</summary>
static class CurrencyExchange
{
    /// <summary>Asks the player, and then the server. The offers' buttons, which have the activator, are locked meanwhile.</summary>
    public static void Ask<TActivator>(MultiCurrency price, MultiCurrency gain, Func<Task<bool>> exchange)
        where TActivator : ButtonActivationController
    {
        EVGlobal.Events<GlobalUIEvents>().Ask(
            Terms.UI.PremiumShopWindow_ExchangePremiumMessage.With(price.ControlFormat(), gain.ControlFormat()),
            () => ExchangeAsync().Forget("Exchanging currency"));

        async Task ExchangeAsync()
        {
            using (new Locked<TActivator>()) await BusyServerCall.GetAsync(exchange());
        }
    }
}
