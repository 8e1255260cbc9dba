namespace Game;

/// <summary>One page of the craft screen: the chosen receipt with its quantity and the craft button, and the list with its filter.</summary>
static class ReceiptsPanelView
{
    /// <param name="list">The component that fills the page's list.</param>
    /// <param name="panel">Creates the page's controller from its list and controls.</param>
    public static SceneObject Build<TList>(TList list, Func<TList, ReceiptsPage, IPart> panel) where TList : Component =>
        Box(typeof(TList).Name).Fill()
        [
            Image(Art.Ui.Craft.Bench).At(TopLeft, 58, 74)
            [
                Living(Art.Ui.Creatures.Keeper, 200).At(TopLeft, 0, 146),
                ChosenReceiptView.Build(out var chosen),
                Row(gap: 12).At(Bottom, 0, 14)
                [
                    IconButton(Art.Ui.Icons.Minus)[new DecreaseElaborationButton()],
                    Box("Amount").Size(96, 84)
                    [
                        FittedLabel(Terms.Screens.CraftPanel_ElaborationLabel, Skin.SmallPrice, margin: 0).At(Top),
                        Label("", Skin.Sum).At(Bottom)[Example("1")].As(out Text amount)
                    ],
                    IconButton(Art.Ui.Icons.Plus)[new IncreaseElaborationButton()],
                    Button(Terms.Screens.CraftPanel_CraftButton, Skin.Green).Size(300, 92)[new CraftButton(), new CraftButtonActivator()]
                ]
            ],
            Button(Skin.Blue, 262, Image(Art.Ui.Icons.Sieve, 48), Box("State").Size(164, 40)[FittedLabel("", Skin.Price, margin: 0)])
                .At(TopRight, 62, 56)[new FilterButton()].As(out SceneObject filter),
            ScrollGrid(2, ReceiptEntryView.Width, ReceiptEntryView.Height, gap: 14, padding: 16).Fill(720, 142, 84, 200)
            [
                list,
                WhenEmpty(Terms.Screens.CraftPanel_EmptyText, Art.Ui.Icons.Scroll)
            ],
            panel(list, new(amount, filter.All<Image>().First(), filter.All<Text>().First(), chosen))
        ];
}
