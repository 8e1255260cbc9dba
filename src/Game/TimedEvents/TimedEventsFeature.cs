namespace Game;

sealed class TimedEventsFeature : Feature
{
    public override IPart[] Services() =>
        [new SeasonedManager { settings = [SettingsFile.Load<SeasonedEventSettings>()], excludedEventCodes = ["LIXI"] }];

    public override SceneObject[] AddedTo(Spot spot) => spot == Spot.HomeRoomRight ? [PrizePartyTimerView.Build()] : [];
}
