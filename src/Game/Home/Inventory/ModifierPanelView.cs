namespace Game;

/// <summary>Polishes to drag onto things.</summary>
static class ModifierPanelView
{
    public static SceneObject Build() => InventoryPanelView.Build(
        Terms.Screens.ModifierPanel_Title, new ModifierPanelScrollView().As(out var polishes),
        Terms.Screens.ModifierPanel_AddModifierCellButton, [new AddModifierCellButton(), new AddModifierCellButtonActivator()],
        Terms.Screens.ModifierPanel_DragText, Terms.Screens.ModifierPanel_EmptyText, new ModifierPanel { modifierPanelScrollView = polishes });
}
