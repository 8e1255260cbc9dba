namespace Game;

sealed class TimedEventsFeature : Feature
{
    public override SceneObject[] AddedTo(Spot spot) => spot == Spot.HomeRoomRight ? [PrizePartyTimerView.Build()] : [];
}
