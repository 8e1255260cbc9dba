namespace Game;

public sealed class AccountInfoWindowEvents : IEventProvider
{
    public EVEvent<AccountData>? OpenAccountInfoWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseAccountInfoWindow;

    /// <summary>Closes the info window of another player's account.</summary>
    public EVEvent? CloseAlienAccountInfoWindow;
}

/// <summary>Shows the player's level, balance and power. The rating is requested each time the window opens.</summary>
public sealed class AccountInfoWindow() : EventWindow<AccountInfoWindowEvents, AccountData>(
    (info, open) => info.OpenAccountInfoWindow += open, (info, close) => info.CloseAccountInfoWindow += close)
{
    public required Text rateField { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<SystemEvents>().AccountDataUnavailable += ForgetRating;
        ForgetRating();
    }

    protected override void Open(AccountData account)
    {
        Debug.Log(this, "Open account window");
        base.Open(account);
        ShowRatingAsync(account.Id).Forget("Asking for the player's rating");
    }

    async Task ShowRatingAsync(long userId)
    {
        if (await BusyServerCall.GetAsync(Service<ILocalHub>().GetCurrentRating(userId)) is { } rating) rateField.Content = $"{rating.Rating}";
    }

    void ForgetRating() => rateField.Content = "…";
}

public sealed class AccountInfoCloseButton() : EventButton<AccountInfoWindowEvents>(info => info.CloseAccountInfoWindow?.Invoke());
