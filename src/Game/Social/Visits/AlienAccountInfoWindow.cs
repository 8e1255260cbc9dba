namespace Game;

/// <summary>Level, name, power and rank of the player whose room is shown.</summary>
public sealed class AlienAccountInfoWindow() : EventWindow<ExploreAccountEvents, AccountData?>(
    (visit, open) => visit.OpenAlienAccountInfoWindow += open,
    (_, close) => EVGlobal.Events<AccountInfoWindowEvents>().CloseAlienAccountInfoWindow += close)
{
    AccountData? shown;

    public required Image portrait { get; init; }
    public required Text levelField { get; init; }
    public required Text nicknameField { get; init; }
    public required Text magicPowerField { get; init; }
    public required Text rateField { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<LiveUpdateEvents>().LookAgain += () =>
        {
            if (element.IsVisible && shown is { } account) LookAgainAsync(account).Forget("Looking at a host again");
        };
    }

    protected override void Open(AccountData? account)
    {
        base.Open(account);
        if (account is null) return;
        Show(account, rating: null);
        ShowRatingAsync(account).Forget("Asking for a host's rating");
    }

    /// <param name="rating">Null until the server has told it.</param>
    public void Show(AccountData account, long? rating)
    {
        shown = account;
        portrait.Picture = Face(account.Id);
        levelField.Content = $"{account.Level}";
        nicknameField.Content = Term.Plain(account.Name);
        magicPowerField.Content = Power.Shown(account.FullPower);
        rateField.Content = rating is null ? "…" : $"{rating}";
    }

    async Task LookAgainAsync(AccountData account)
    {
        var answer = await BusyServerCall.GetAsync(LocalHub.GetAccountsData([account.Id]));
        var rating = await BusyServerCall.GetAsync(LocalHub.GetCurrentRating(account.Id));
        if (shown == account && answer is [var host, ..] && rating is not null) Show(host, rating.Rating);
    }

    async Task ShowRatingAsync(AccountData account)
    {
        if (await BusyServerCall.GetAsync(LocalHub.GetCurrentRating(account.Id)) is { } rating && shown == account)
            Show(account, rating.Rating);
    }
}
