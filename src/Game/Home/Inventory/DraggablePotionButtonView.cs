namespace Game;

/// <summary>A potion with its level.</summary>
static class DraggablePotionButtonView
{
    public static SceneObject Build() =>
        InventoryPanelView.Cell(new EntityPresentationPotionUI().As(out var picture), out var level)
            [new UITransparencyEffector(), new UIEntityTransparencyDragEffector()]
            [new DraggablePotionButton { uiPotionPresentation = picture, potionLevelText = level }];
}
