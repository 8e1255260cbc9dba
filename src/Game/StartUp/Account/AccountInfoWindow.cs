/*
 * Shows the logged-in player's own account and keeps it current while the window is open.
 * OpenAccountInfoWindow carries the account to Open, which writes the fields through Show, opens
 * the window and then asks the server for the rating. Everything but the rating comes from the
 * account data, so Show can run again on each account change without a server call. The rating
 * outlives a closing of the window and is dropped when the account data becomes unavailable.
 */
namespace Game;

public sealed class AccountInfoWindowEvents : IEventProvider
{
    [AudioBinding] public EVEvent<AccountData>? OpenAccountInfoWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? CloseAccountInfoWindow;

    /// <summary>Closes the info window of another player's account.</summary>
    [CloseWindowOnDeactivateContext(nameof(ExploreAccountGameContext))]
    [AudioBinding] public EVEvent? CloseAlienAccountInfoWindow;
}

/// <summary>Shows the player's level, balance and power. The rating is requested each time the window opens.</summary>
public sealed class AccountInfoWindow() : EventWindow<AccountInfoWindowEvents, AccountData>(
    (info, open) => info.OpenAccountInfoWindow += open, (info, close) => info.CloseAccountInfoWindow += close)
{
    public required Text levelField { get; init; }
    public required Text nicknameField { get; init; }
    public required Text moneyField { get; init; }
    public required Text crystalsField { get; init; }
    public required Text experienceField { get; init; }
    public required Text nextLevelExperienceField { get; init; }

    /// <summary>The line about the next level, hidden at the highest.</summary>
    public required SceneObject nextLevel { get; init; }
    public required Text powerField { get; init; }
    public required Text rateField { get; init; }
    public required ProgressBar experienceBar { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<SystemEvents>().AccountDataUnavailable += ForgetRating;
        Events<SystemEvents>().AccountDataChanged += () =>
        {
            // A hidden window can skip the change, because Open writes all these fields again from
            // the account it is given.
            if (element.IsVisible && Account is { } account) Show(account);
        };
        ForgetRating();
    }

    protected override void Open(AccountData account)
    {
        Debug.Log(this, "Open account window");
        Show(account);
        base.Open(account);
        // Not awaited, so the window is already open while the answer is on its way.
        ShowRatingAsync(account.Id).Forget("Asking for the player's rating");
    }

    public void Show(AccountData account)
    {
        levelField.Content = $"{account.Level}";
        nicknameField.Content = Term.Plain(account.Name);
        moneyField.Content = account.Balance.Ingame.WithoutFraction();
        crystalsField.Content = account.Balance.Premium.WithoutFraction();
        experienceField.Content = account.Experience.Grouped();
        nextLevelExperienceField.Content = account.NextLevelExperience.Grouped();
        nextLevel.Active = !account.IsAtHighestLevel;
        powerField.Content = account.FullPower.Grouped();
        experienceBar.GrowTo(account.Experience, account.FullExperience);
    }

    async Task ShowRatingAsync(long userId)
    {
        // Without an answer the field stays as it was, with the last rating or the placeholder.
        if (await BusyServerCall.GetAsync(LocalHub.GetCurrentRating(userId)) is { } rating) rateField.Content = $"{rating.Rating}";
    }

    /// <summary>
    /// Keeps one player's rating from standing there for the next player until the new answer
    /// arrives.
    /// </summary>
    void ForgetRating() => rateField.Content = "…";
}

public sealed class AccountInfoCloseButton() : EventButton<AccountInfoWindowEvents>(info => info.CloseAccountInfoWindow?.Invoke());
