/*
 * Registers the start screen that StartView builds as a feature's screen.
 */
namespace Game;

sealed class StartFeature : Feature
{
    public override SceneObject[] Screens() => [StartView.Build()];
}
