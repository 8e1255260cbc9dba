/*
 * Ties a side panel of the home room to a pair of events: the button raises the open event, and
 * the window subscribes to both. The window also closes itself when the potion or modifier panel
 * expands.
 */
namespace Game;

public sealed class VillagePanelEvents : IEventProvider
{
    public EVEvent? OpenVillagePanel;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseVillagePanel;
}

public sealed class VillagePanel() : EventWindow<VillagePanelEvents>(
    (village, open) => village.OpenVillagePanel += open, (village, close) => village.CloseVillagePanel += close)
{
    protected override void Created()
    {
        base.Created();
        element.ComesFrom = element.LeavesTo = MoveDirection.Left;
        Events<RoomEvents>().PotionPanelExpanded += Close; // the side panels share one position
        Events<RoomEvents>().ModifierPanelExpanded += Close;
    }
}

public sealed class VillageButton() : EventButton<VillagePanelEvents>(village => village.OpenVillagePanel?.Invoke());
