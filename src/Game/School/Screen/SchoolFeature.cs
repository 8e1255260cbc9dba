/*
 * Contributes the school screen and, as a cover above it, its celebrations.
 */
namespace Game;

sealed class SchoolFeature : Feature
{
    public override SceneObject[] Screens() => [SchoolScreenView.Build()];

    public override SceneObject[] Covers() => [SchoolTriumphsView.Build()];
}
