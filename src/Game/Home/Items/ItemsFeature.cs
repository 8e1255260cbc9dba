/*
 * Contributes the item upgrade window and registers the builders from which the pool makes
 * extension slots and offer buttons.
 */
namespace Game;

sealed class ItemsFeature : Feature
{
    public override SceneObject[] Windows() => [ItemManipulationWindowView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<ItemExtensionCell>(ItemExtensionCellView.Build);
        pool.AddTemplate<ShopExtensionButton>(ShopExtensionButtonView.Build);
    }
}
