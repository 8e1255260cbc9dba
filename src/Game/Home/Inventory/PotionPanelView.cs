/*
 * Passes the potion list, the texts and the buy button's components to the shared panel builder.
 * The panel gets the same scroll view that stands in the grid.
 */
namespace Game;

/// <summary>Potions to drag into the cauldron.</summary>
static class PotionPanelView
{
    public static SceneObject Build() => InventoryPanelView.Build(
        Terms.Screens.PotionPanel_Title, new PotionPanelScrollView().As(out var potions),
        Terms.Screens.PotionPanel_AddPotionCellButton, [new AddPotionCellButton(), new AddPotionCellButtonActivator()],
        Terms.Screens.PotionPanel_DragText, Terms.Screens.PotionPanel_EmptyText, new PotionPanel { potionPanelScrollView = potions });
}
