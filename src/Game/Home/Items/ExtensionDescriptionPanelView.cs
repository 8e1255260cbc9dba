namespace Game;

/// <summary>The picture and name of an installed item extension.</summary>
static class ExtensionDescriptionPanelView
{
    public static SceneObject Build() =>
        Paper(770, 430)
        [
            Label(Terms.Screens.ItemManipulationWindow_ExtensionDescriptionTitle, Skin.Heading).At(TopLeft, 32, 24),
            Shining(null, 240).At(Left, 90, 16)[Box("Extension").Fill()[new EntityPresentationItemExtensionUI().As(out var picture)]],
            LeftColumn(gap: 4).At(Left, 410, 10)
            [
                Label("", Skin.Quiet).As(out Text extensionClass),
                Label("", Skin.Message).As(out Text name)
            ],
            new ExtensionDescriptionPanel { uiItemExtensionPresentation = picture, extensionClassText = extensionClass, extensionNameText = name }
        ];
}
