namespace Game;

sealed class HomeRoomFeature : Feature
{
    public override SceneObject[] Screens() => [HomeRoomView.Build()];
}
