namespace Game;

/// <summary>Level, name, power and rank of the player whose room is shown.</summary>
public sealed class AlienAccountInfoWindow() : EventWindow<ExploreAccountEvents, AccountData?>(
    (visit, open) => visit.OpenAlienAccountInfoWindow += open,
    (_, close) => EVGlobal.Events<AccountInfoWindowEvents>().CloseAlienAccountInfoWindow += close)
{
    sealed record Host(AccountData Account, long? Rating);

    Host? shown;
    Action? look;

    public required Image portrait { get; init; }
    public required Text levelField { get; init; }
    public required Text nicknameField { get; init; }
    public required Text magicPowerField { get; init; }
    public required Text rateField { get; init; }

    protected override void Created()
    {
        base.Created();
        look = LiveUpdates.Follow(
            "Looking at a host again", () => element.IsVisible && shown is not null, () => shown, AskAsync, host => Show(host.Account, host.Rating));
    }

    protected override void Open(AccountData? account)
    {
        base.Open(account);
        if (account is null) return;
        Show(account, rating: null);
        look?.Invoke();
    }

    /// <param name="rating">Null until the server has told it.</param>
    public void Show(AccountData account, long? rating)
    {
        shown = new(account, rating);
        portrait.Picture = Face(account.Id);
        levelField.Content = $"{account.Level}";
        nicknameField.Content = Term.Plain(account.Name);
        magicPowerField.Content = Power.Shown(account.FullPower);
        rateField.Content = rating is null ? "…" : $"{rating}";
    }

    async Task<Host?> AskAsync()
    {
        var id = shown!.Account.Id;
        var (account, rating) = (LocalHub.GetAccountsData([id]), LocalHub.GetCurrentRating(id));
        await Task.WhenAll(account, rating);
        return await account is [var host, ..] ? new(host, (await rating)?.Rating) : null;
    }
}
