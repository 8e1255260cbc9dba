namespace Game;

public sealed class WorldMapEvents : IEventProvider
{
    /// <summary>The player wants to go there.</summary>
    public EVEvent<WorldmapGameType, byte>? WorldmapSectorClicked;
    public EVEvent? WorldMapZoomButtonPressed;

    // Ways out that the first steps hold back: of the map, and of its places.
    public EVEvent<bool>? SetWorldMapCloseButtonInterfaceActive;
    public EVEvent<bool>? SetMinigameCloseButtonInterfaceActive;
}
