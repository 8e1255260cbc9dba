namespace Game;

sealed class WorldMapFeature : Feature
{
    public override SceneObject[] Screens() => [WorldMapView.Build()];
}
