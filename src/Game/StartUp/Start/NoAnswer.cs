namespace Game;

/// <summary>Tells the player that the server has said nothing. Whatever it does say is explained by <see cref="GeneralServerError"/>.</summary>
static class NoAnswer
{
    public static void Tell() => EVGlobal.Events<GlobalUIEvents>().ShowMessage(Terms.Screens.General_NoAnswerText);

    public static void TellAfter(Task call)
    {
        if (Is(call)) Tell();
    }

    /// <summary>Whether the call has ended like that.</summary>
    public static bool Is(Task call) => call.Exception?.InnerException is ConnectionLostException;

    /// <summary>False also when there was no answer.</summary>
    public static async Task<bool> IsGrantedAsync(this Task<bool> login)
    {
        await ((Task)login).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        return login is { IsCompletedSuccessfully: true, Result: true };
    }
}
