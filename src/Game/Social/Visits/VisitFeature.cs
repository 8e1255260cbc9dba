/*
 * Contributes the visited room's screen and the account info window.
 */
namespace Game;

sealed class VisitFeature : Feature
{
    public override SceneObject[] Screens() => [ExploreAccountView.Build()];

    public override SceneObject[] Windows() => [AlienAccountInfoWindowView.Build()];
}
