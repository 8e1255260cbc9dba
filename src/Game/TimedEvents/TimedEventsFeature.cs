namespace Game;

sealed class TimedEventsFeature : Feature
{
    public override IPart[] Services() =>
        [new SeasonedManager { settings = [SettingsFile.Load<SeasonedEventSettings>()], excludedEventCodes = ["LIXI"] }];
}
