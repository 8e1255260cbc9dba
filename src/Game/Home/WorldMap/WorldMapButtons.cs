namespace Game;

/// <summary>Opens the world map from the home room.</summary>
public sealed class WorldMapButton : ContextButton<WorldmapGameContext>
{
    bool interactivityEnabled = true;

    protected override void Created()
    {
        base.Created();
        Events<GlobalUIEvents>().SetWorldmapButtonInteractivity += on => interactivityEnabled = on;
    }

    protected override void OnClick()
    {
        if (interactivityEnabled && Account is not null) base.OnClick();
    }
}

public sealed class WorldMapButtonInterfaceActivator() : EventHider<RoomEvents>((room, show) => room.SetWorldMapButtonInterfaceActive += show);

public sealed class WorldMapCloseButton : BackButton<HomeRoomGameContext>;

public sealed class WorldMapCloseButtonInterfaceActivator()
    : EventHider<WorldMapEvents>((map, show) => map.SetWorldMapCloseButtonInterfaceActive += show);

/// <summary>Fades the map's close button in and out on request, whichever screen is open.</summary>
public sealed class WorldMapCloseButtonInterface : GameComponent
{
    protected override void Created() => Events<WorldMapEvents>().ShowWorldMapCloseButton += on =>
    {
        if (on) Owner.Get<WindowElement>().Show();
        else Owner.Get<WindowElement>().Hide();
    };
}

public sealed class WorldMapZoomButton() : EventButton<WorldMapEvents>(map => map.WorldMapZoomButtonPressed?.Invoke());
