namespace Game;

public sealed class WorldMapEvents : IEventProvider
{
    /// <summary>Carries the game type and the game level of the clicked sector.</summary>
    public EVEvent<WorldmapGameType, byte>? WorldmapSectorClicked;
    public EVEvent? WorldMapZoomButtonPressed;

    // Show or hide the close buttons of the map and the minigames during the tutorial.
    public EVEvent<bool>? SetWorldMapCloseButtonInterfaceActive;
    public EVEvent<bool>? SetMinigameCloseButtonInterfaceActive;

    /// <summary>Shows the map's close button over another screen, or hides it again; the tutorial leads home from the field with it.</summary>
    public EVEvent<bool>? ShowWorldMapCloseButton;
}
