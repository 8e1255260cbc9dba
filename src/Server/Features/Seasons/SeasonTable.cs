namespace Server;

[Table("events")]
public sealed record SeasonTable(WinterRow Winter);

/// <param name="FestivePerGameLevel">The festive currency for a victory, for each game level of the monster.</param>
/// <param name="DailyLimit">The most festive currency that victories bring in a day.</param>
/// <param name="LeftoverToCoins">The coins for each unit of festive currency that is left at the end.</param>
public sealed record WinterRow(double FestivePerGameLevel, double DailyLimit, double LeftoverToCoins);
