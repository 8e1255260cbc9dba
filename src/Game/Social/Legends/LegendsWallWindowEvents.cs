/*
 * Connects the buttons and list entries of the legends wall with LegendsItemsWindow, which
 * subscribes to the opening, closing and details events. The button classes only raise an event;
 * the window decides whether to act on it.
 */
namespace Game;

public sealed class LegendsWallWindowEvents : IEventProvider
{
    [AudioBinding] public EVEvent? OpenWallOfLegendsWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? CloseWallOfLegendsWindow;
    /// <summary>
    /// Makes room and slides the panel in, without choosing an item; that comes with
    /// SetupLegendsDetailsPanel. Ignored while the list is being resized.
    /// </summary>
    [AudioBinding] public EVEvent? OpenLegendsDetailsPanel;
    [AudioBinding] public EVEvent? CloseLegendsDetailsPanel;

    /// <summary>Shows this item in the details panel.</summary>
    public EVEvent<RareItem>? SetupLegendsDetailsPanel;

    // Unused.
    public EVEvent<RareItem[]>? SetupRareItems;
    public EVEvent<RareItem>? RareItemSelected;
}

public sealed class WallOfLegendsButton() : EventButton<LegendsWallWindowEvents>(legends => legends.OpenWallOfLegendsWindow?.Invoke());
public sealed class CloseWallOfLegendsWindowButton() : EventButton<LegendsWallWindowEvents>(legends => legends.CloseWallOfLegendsWindow?.Invoke());
public sealed class OpenLegendsDetailsPanelButton() : EventButton<LegendsWallWindowEvents>(legends => legends.OpenLegendsDetailsPanel?.Invoke());
public sealed class CloseLegendsDetailsPanelButton() : EventButton<LegendsWallWindowEvents>(legends => legends.CloseLegendsDetailsPanel?.Invoke());
