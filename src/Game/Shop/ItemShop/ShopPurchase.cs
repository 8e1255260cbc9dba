namespace Game;

/// <summary>Buys an offer for money of the game.</summary>
static class ShopPurchase
{
    /// <summary>
    /// Asks the player, and then the server. The buttons with the activator are locked meanwhile, and what was bought flies to its place.
    /// </summary>
    public static void Ask<TActivator>(Term question, Func<ILocalHub, Task<bool>> purchase, string picturePath, RewardPlace place)
        where TActivator : ButtonActivationController
    {
        EVGlobal.Events<GlobalUIEvents>().Ask(question, () => BuyAsync().Forget("Buying"));

        async Task BuyAsync()
        {
            using (new Locked<TActivator>())
                if (await BusyServerCall.GetAsync(purchase(EVGlobal.Instance.Get<ILocalHub>())))
                    EVGlobal.Events<RewardEvents>().ThingGained?.Invoke(Art.Find(picturePath), 0, place);
        }
    }
}
