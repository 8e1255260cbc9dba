namespace Game;

/// <summary>A recipe on its card: what comes out, and what goes in.</summary>
static class ReceiptEntryView
{
    public const float Width = 556, Height = 176;

    /// <param name="result">The place of the picture.</param>
    public static SceneObject Build(IPart result, out Text title, out Text note, out IngredientsScrollView ingredients) =>
        Box("ReceiptEntry")
        [
            SelectedBorder(),
            Sheet(Art.Ui.Kit.Row).Fill(),
            Image(Art.Ui.Kit.Plaque, 158).At(Left, 8)[Box("Result").Size(116, 116).At(Middle)[result]],
            Label("", Skin.Heading).At(TopLeft, 176, 12).As(out title),
            Label("", Skin.Quiet).At(TopLeft, 176, 46).As(out note),
            ScrollRow(112, 82, gap: 6).Size(380, 94).At(BottomLeft, 160, 6).Unreachable()[new IngredientsScrollView().As(out ingredients)],
            new Button()
        ];

    /// <summary>Taps and drags are for the whole card.</summary>
    static SceneObject Unreachable(this SceneObject item)
    {
        item.Untouchable = true;
        return item;
    }
}
