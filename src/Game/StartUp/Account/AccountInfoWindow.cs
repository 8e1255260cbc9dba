namespace Game;

public sealed class AccountInfoWindowEvents : IEventProvider
{
    public EVEvent<AccountData>? OpenAccountInfoWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseAccountInfoWindow;

    /// <summary>The same window about somebody else.</summary>
    public EVEvent? CloseAlienAccountInfoWindow;
}

/// <summary>What the player has reached. The place in the village comes a moment later.</summary>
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
        ShowRatingAsync(account.Id).Forget("Asking for the player's place");
    }

    async Task ShowRatingAsync(long userId)
    {
        if (await BusyServerCall.GetAsync(Service<ILocalHub>().GetCurrentRating(userId)) is { } rating) rateField.Content = $"{rating.Rating}";
    }

    void ForgetRating() => rateField.Content = "…";
}

public sealed class AccountInfoCloseButton() : EventButton<AccountInfoWindowEvents>(info => info.CloseAccountInfoWindow?.Invoke());
