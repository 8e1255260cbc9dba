namespace Game;

/// <summary>A polish, and how many there are of it.</summary>
static class DraggableModifierButtonView
{
    public static SceneObject Build() =>
        InventoryPanelView.Cell(new EntityPresentationItemModifierUI().As(out var picture), out var count)
            [new DraggableModifierButton { uiItemModifierPresentation = picture, modifierCountText = count }];
}
