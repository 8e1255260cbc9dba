/*
 * Contributes one screen, the home room that HomeRoomView builds.
 */
namespace Game;

sealed class HomeFeature : Feature
{
    public override SceneObject[] Screens() => [HomeRoomView.Build()];
}
