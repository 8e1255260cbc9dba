/*
 * Registers the craft screen with the game: its materials service, its one screen and the view
 * builders from which the pool makes list entries.
 */
namespace Game;

sealed class CraftFeature : Feature
{
    public override IPart[] Services() => [new HomeMaterialsInventoryProvider()];

    public override SceneObject[] Screens() => [CraftPanelView.Build()];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        // Each entry type is paired with the view that builds it.
        pool.AddTemplate<UserItemReceiptEntry>(UserItemReceiptEntryView.Build);
        pool.AddTemplate<UserSpellReceiptEntry>(UserSpellReceiptEntryView.Build);
        pool.AddTemplate<UserMaterialReceiptEntry>(UserMaterialReceiptEntryView.Build);
        pool.AddTemplate<ReceiptIngredientEntry>(ReceiptIngredientEntryView.Build);
        pool.AddTemplate<ChosenIngredientEntry>(ChosenIngredientEntryView.Build);
    }
}
