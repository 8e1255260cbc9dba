namespace Game;

/// <summary>One more place for something: the price is asked and confirmed first. The place itself comes as a push.</summary>
static class ExtraCell
{
    /// <param name="question">Takes the price.</param>
    /// <typeparam name="TActivator">Stands on the button that has been pressed.</typeparam>
    public static async Task BuyAsync<TActivator>(Func<Task<MultiCurrency>> getPrice, Term question, Func<Task<bool>> buy, Term success)
        where TActivator : ButtonActivationController
    {
        if (await AskAsync(getPrice) is { } price) Dialogs.Ask(question.With(price.ControlFormat()), () => PurchaseAsync().Forget("Buying a place"));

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
