namespace Game;

/// <summary>Buys an extra cell: requests the price, asks for confirmation, then buys. The new capacity arrives as a push.</summary>
static class ExtraCell
{
    /// <param name="question">The confirmation text, with a placeholder for the price.</param>
    /// <typeparam name="TActivator">The activator of the button that is locked during the server calls.</typeparam>
    public static async Task BuyAsync<TActivator>(Func<Task<MultiCurrency>> getPrice, Term question, Func<Task<bool>> buy, Term success)
        where TActivator : ButtonActivationController
    {
        if (await AskAsync(getPrice) is { } price) Dialogs.Ask(question.With(price.ControlFormat()), () => PurchaseAsync().Forget("Buying a cell"));

        async Task PurchaseAsync()
        {
            if (await AskAsync(buy)) Dialogs.ShowMessage(success);
        }

        static async Task<T> AskAsync<T>(Func<Task<T>> call)
        {
            using (new Locked<TActivator>()) return await BusyServerCall.GetAsync(call());
        }
    }

    static GlobalUIEvents Dialogs => EVGlobal.Events<GlobalUIEvents>();
}
