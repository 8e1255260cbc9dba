namespace Game;

/// <summary>The player's level on a star, beside a bar that fills up to the next level.</summary>
static class LevelProgressView
{
    public static SceneObject Build() =>
        Box("LevelProgress").Size(360, 92)
        [
            Bar(0, "", 290).At(Left, 62).Saying(out var experience).As(out ProgressBar bar),
            LevelStar("", 92).At(Left)[new AccountLabel(account => $"{account.Level}"), new GainNotice(account => account.Experience)],
            new ExperienceDisplay { Experience = experience, Bar = bar }
        ];
}
