/*
 * Builds a list cell from a picture and a count label in its corner, and hands both to the button
 * component, which fills them for each modifier.
 */
namespace Game;

/// <summary>A modifier with its count.</summary>
static class DraggableModifierButtonView
{
    public static SceneObject Build() =>
        InventoryPanelView.Cell(new EntityPresentationItemModifierUI().As(out var picture), Label("", Skin.SmallPrice).As(out Text count))
            [new UITransparencyEffector(), new UIEntityTransparencyDragEffector()]
            [new DraggableModifierButton { uiItemModifierPresentation = picture, modifierCountText = count }];
}
