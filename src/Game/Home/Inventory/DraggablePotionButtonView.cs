/*
 * Builds a list cell with a level star in its corner. The button component also receives the star,
 * so that it can hide star and level together on an empty cell.
 */
namespace Game;

/// <summary>A potion with its level on a star.</summary>
static class DraggablePotionButtonView
{
    public static SceneObject Build()
    {
        var star = Image(Art.Ui.Kit.Star, 52)[Label("", Skin.SmallPrice).At(Middle, 0, 3).As(out Text level)];
        return InventoryPanelView.Cell(new EntityPresentationPotionUI().As(out var picture), star)
            [new UITransparencyEffector(), new UIEntityTransparencyDragEffector()]
            [new DraggablePotionButton { uiPotionPresentation = picture, potionLevelText = level, levelStar = star }];
    }
}
