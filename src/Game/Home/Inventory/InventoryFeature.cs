/*
 * Registers the builders from which the pool makes the cells of both panels' lists.
 */
namespace Game;

sealed class InventoryFeature : Feature
{
    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<DraggablePotionButton>(DraggablePotionButtonView.Build);
        pool.AddTemplate<DraggableModifierButton>(DraggableModifierButtonView.Build);
    }
}
