namespace Game;

sealed class WorldMapFeature : Feature
{
    public override SceneObject[] Screens() => [WorldMapView.CloseButtonCanvas(out var closeButton), WorldMapView.Build(closeButton)];
}
