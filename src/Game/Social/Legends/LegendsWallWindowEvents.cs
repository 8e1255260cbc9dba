namespace Game;

public sealed class LegendsWallWindowEvents : IEventProvider
{
    public EVEvent? OpenWallOfLegendsWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseWallOfLegendsWindow;
    public EVEvent? OpenLegendsDetailsPanel;
    public EVEvent? CloseLegendsDetailsPanel;

    /// <summary>Shows this item in the details panel.</summary>
    public EVEvent<RareItem>? SetupLegendsDetailsPanel;

    // Declared only for bindings by name; no code raises these events.
    public EVEvent<RareItem[]>? SetupRareItems;
    public EVEvent<RareItem>? RareItemSelected;
}

public sealed class WallOfLegendsButton() : EventButton<LegendsWallWindowEvents>(legends => legends.OpenWallOfLegendsWindow?.Invoke());
public sealed class CloseWallOfLegendsWindowButton() : EventButton<LegendsWallWindowEvents>(legends => legends.CloseWallOfLegendsWindow?.Invoke());
public sealed class OpenLegendsDetailsPanelButton() : EventButton<LegendsWallWindowEvents>(legends => legends.OpenLegendsDetailsPanel?.Invoke());
public sealed class CloseLegendsDetailsPanelButton() : EventButton<LegendsWallWindowEvents>(legends => legends.CloseLegendsDetailsPanel?.Invoke());
