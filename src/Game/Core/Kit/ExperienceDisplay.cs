namespace Game;

/// <summary>Shows the player's experience on a bar that fills up to the next level.</summary>
public sealed class ExperienceDisplay : AccountDisplay
{
    public required Text experience { get; init; }
    public required ProgressBar bar { get; init; }

    protected override void Show(AccountData account) => account.ShowExperience(experience, bar);
}

public static class ExperienceExtensions
{
    extension(AccountData account)
    {
        public bool IsAtHighestLevel => account.Level >= EVGlobal.Instance.Get<ConfigurationManager>().Get<ReleaseFeatures>().maxGameLevel;

        /// <summary>
        /// The experience that fills the bar. At the highest level the server still sends an amount for the next one, which does not exist.
        /// </summary>
        public ulong FullExperience => account.IsAtHighestLevel ? account.Experience : account.NextLevelExperience;

        /// <summary>"40 / 100" on a growing bar; at the highest level only the experience, on a full one.</summary>
        public void ShowExperience(Text text, ProgressBar bar)
        {
            var experience = account.Experience.Grouped();
            text.Content = account.IsAtHighestLevel ? experience : $"{experience} / {account.FullExperience.Grouped()}";
            bar.GrowTo(account.Experience, account.FullExperience);
        }
    }
}
