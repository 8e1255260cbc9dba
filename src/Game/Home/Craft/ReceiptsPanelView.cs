namespace Game;

/// <summary>One page of the craft screen: receipt list, filter, quantity and craft button.</summary>
static class ReceiptsPanelView
{
    /// <param name="list">The component that fills the page's list.</param>
    /// <param name="panel">Creates the page's controller from its list and controls.</param>
    public static SceneObject Build<TList>(TList list, Func<TList, ReceiptsPage, IPart> panel) where TList : Component =>
        Box(typeof(TList).Name).Fill()
        [
            PictureButton(Art.Ui.Icons.Sieve, "", width: 420).At(BottomLeft, 60, 50)[new FilterButton()].As(out SceneObject filter),
            ScrollGrid(2, ReceiptEntryView.Width, ReceiptEntryView.Height, gap: 14, padding: 16).Fill(440, 142, 84, 156)
            [
                list,
                WhenEmpty(Terms.Screens.CraftPanel_EmptyText)
            ],
            Row(gap: 24).At(BottomRight, 84, 50)
            [
                Label(Terms.Screens.CraftPanel_ElaborationLabel, Skin.Heading),
                IconButton(Art.Ui.Icons.Minus)[new DecreaseElaborationButton()],
                Label("", Skin.Message with { Size = 44 })[Example("1")].As(out Text amount),
                IconButton(Art.Ui.Icons.Plus)[new IncreaseElaborationButton()],
                Button(Terms.Screens.CraftPanel_CraftButton, Skin.Green).Size(420, 84)[new CraftButton(), new CraftButtonActivator()]
            ],
            panel(list, new(amount, filter.All<Image>().First(), filter.All<Text>().First()))
        ];
}
