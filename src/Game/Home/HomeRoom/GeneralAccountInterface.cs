namespace Game;

/// <summary>Shows the player's balances and experience in the home room.</summary>
public sealed class GeneralAccountInterface : BalanceDisplay
{
    public required Text accountExperience { get; init; }
    public required ProgressBar accountExperienceProgressBar { get; init; }

    protected override void Show(AccountData account)
    {
        account.ShowExperience(accountExperience, accountExperienceProgressBar);
        base.Show(account);
    }
}

/// <summary>Shows the player's level on the star in the home room.</summary>
public sealed class HomeLevelStarInterface : AccountDisplay
{
    public required Text accountLevel { get; init; }

    protected override void Show(AccountData account) => accountLevel.Content = $"{account.Level}";
}
