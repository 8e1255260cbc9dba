namespace Game;

/// <summary>A narrow panel at the left edge of the screen. It covers buttons, but no items of the room.</summary>
static class SidePanel
{
    public static SceneObject Build(Term title) =>
        Box(title.Name).Size(372, 716).At(TopLeft, -44, 158)
        [
            new Frame(Art.Ui.Kit.Panel),
            new Cover(),
            FittedLabel(title, Skin.Message, margin: 60).At(Top, 0, 52)
        ];

    /// <summary>Blocks pointer input to the buttons beneath the panel.</summary>
    sealed class Cover : Component, IPointerTarget;
}
