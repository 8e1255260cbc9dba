namespace Game;

/// <summary>The card of a receipt, with its result and ingredients.</summary>
static class ReceiptEntryView
{
    public const float Width = 414, Height = 156;

    /// <param name="result">The component that draws the receipt's result.</param>
    /// <param name="note">A quiet line below the title.</param>
    public static SceneObject Build(IPart result, out Text title, out Text note, out IngredientsScrollView ingredients) =>
        Box("ReceiptEntry")
        [
            SelectedBorder(),
            Sheet(Art.Ui.Kit.Row).Fill(),
            Image(Art.Ui.Kit.Plaque, 122).At(Left, 5)[Box("Result").Size(90, 90).At(Middle)[result]],
            Box("Title").Size(276, 36).At(TopLeft, 132, 8)[FittedLabel("", Skin.Heading, margin: 0).At(Left).As(out title)],
            Label("", Skin.Quiet).At(TopLeft, 132, 40).As(out note),
            ScrollRow(95, 76, gap: 0).Size(286, 76).At(BottomLeft, 126, 8).IgnoringPointer()[new IngredientsScrollView().As(out ingredients)],
            new Button()
        ];

    /// <summary>Makes the object ignore the pointer, so that taps and drags reach the card beneath.</summary>
    static SceneObject IgnoringPointer(this SceneObject item)
    {
        item.Untouchable = true;
        return item;
    }
}
