/*
 * Adds the prize party timer to the home room's right-hand spot.
 */
namespace Game;

sealed class EventsFeature : Feature
{
    public override SceneObject[] AddedTo(Spot spot) => spot == Spot.HomeRoomRight ? [PrizePartyTimerView.Build()] : [];
}
