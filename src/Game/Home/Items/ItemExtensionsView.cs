namespace Game;

/// <summary>The hooks of a thing. Below them stands what hangs on the chosen one, or what could hang there.</summary>
static class ItemExtensionsView
{
    public static SceneObject Build() =>
        Page("Extensions")
        [
            CardGrid(3, 168, 168, gap: 36).At(Top, 0, 34)
            [
                new ItemExtensionsScrollView().As(out var hooks),
                WhenEmpty(Terms.Screens.ItemManipulationWindow_NoExtensionsText).At(Top, 0, 140),
                new Samples(_ => hooks.SetupInner([new(1, SampleThing.Cauldron.Extensions[0]), new(2, null), new(3, null)], selectIndex: 1))
            ],
            ShopExtensionPanelView.Build().At(Bottom, 0, 6),
            ExtensionDescriptionPanelView.Build().At(Bottom, 0, 6)
        ];
}
