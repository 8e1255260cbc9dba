namespace Game;

/// <summary>The card of a receipt, with its result and ingredients.</summary>
static class ReceiptEntryView
{
    public const float Width = 556, Height = 176;

    /// <param name="result">The component that draws the receipt's result.</param>
    public static SceneObject Build(IPart result, out Text title, out Text note, out Text power, out IngredientsScrollView ingredients) =>
        Box("ReceiptEntry")
        [
            SelectedBorder(),
            Sheet(Art.Ui.Kit.Row).Fill(),
            Image(Art.Ui.Kit.Plaque, 158).At(Left, 8)[Box("Result").Size(116, 116).At(Middle)[result]],
            Label("", Skin.Heading).At(TopLeft, 176, 10).As(out title),
            Row(gap: 20).At(TopLeft, 176, 44)[Label("", Skin.Quiet).As(out note), Label("").As(out power)],
            ScrollRow(122, 82, gap: 6).Size(390, 94).At(BottomLeft, 160, 6).IgnoringPointer()[new IngredientsScrollView().As(out ingredients)],
            new Button()
        ];

    /// <summary>Makes the object ignore the pointer, so that taps and drags reach the card beneath.</summary>
    static SceneObject IgnoringPointer(this SceneObject item)
    {
        item.Untouchable = true;
        return item;
    }
}
