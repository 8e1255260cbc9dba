/*
 * Passes the modifier list, the texts and the buy button's components to the shared panel builder.
 * One scroll view instance goes both into the grid and to the panel that fills it.
 */
namespace Game;

/// <summary>Modifiers to drag onto items.</summary>
static class ModifierPanelView
{
    public static SceneObject Build() => InventoryPanelView.Build(
        Terms.Screens.ModifierPanel_Title, new ModifierPanelScrollView().As(out var modifiers),
        Terms.Screens.ModifierPanel_AddModifierCellButton, [new AddModifierCellButton(), new AddModifierCellButtonActivator()],
        Terms.Screens.ModifierPanel_DragText, Terms.Screens.ModifierPanel_EmptyText, new ModifierPanel { modifierPanelScrollView = modifiers });
}
