namespace Game;

/// <summary>
/// Reports a call that got no answer because the connection was lost. <see cref="GeneralServerError"/> reports errors that the server sends.
/// </summary>
static class NoAnswer
{
    public static void ShowMessage() => EVGlobal.Events<NoAnswerEvents>().NoAnswer?.Invoke();

    public static void ShowMessageIfUnanswered(Task call)
    {
        if (Is(call)) ShowMessage();
    }

    /// <summary>
    /// Whether the account has arrived on the start screen, which may happen before the login's answer. From then on <see cref="Reconnector"/>
    /// handles a lost connection: it logs in again or shows its own message.
    /// </summary>
    public static bool HasAccountArrived => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data is not null;

    /// <summary>Whether the call failed because the connection was lost.</summary>
    public static bool Is(Task call) => call.Exception?.InnerException is ConnectionLostException;

    /// <summary>The login's result, or false if the call failed. Never throws.</summary>
    public static async Task<bool> IsGrantedAsync(this Task<bool> login)
    {
        await ((Task)login).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        return login is { IsCompletedSuccessfully: true, Result: true };
    }
}
