namespace Game;

/// <summary>An item's extension slots. Below them are the selected slot's extension or, for an empty slot, the offers.</summary>
static class ItemExtensionsView
{
    public static SceneObject Build() =>
        Page("Extensions")
        [
            CardGrid(3, 168, 168, gap: 36).At(Top, 0, 34)
            [
                new ItemExtensionsScrollView().As(out var slots),
                WhenEmpty(Terms.Screens.ItemManipulationWindow_NoExtensionsText).At(Top, 0, 140),
                new Samples(_ => slots.Setup(SampleItem.Cauldron, [new(1, SampleItem.Cauldron.Extensions[0]), new(2, null), new(3, null)],
                    postSetup: () => slots.SelectAt(1)))
            ],
            ShopExtensionPanelView.Build().At(Bottom, 0, 6),
            ExtensionDescriptionPanelView.Build().At(Bottom, 0, 6)
        ];
}
