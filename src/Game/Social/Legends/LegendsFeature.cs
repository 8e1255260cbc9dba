/*
 * Builds the legends window and registers the template for the rare item entries in its list.
 */
namespace Game;

sealed class LegendsFeature : Feature
{
    public override SceneObject[] Windows() => [LegendsItemsWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<LegendsWallItemButton>(LegendsWallItemButtonView.Build);
}
