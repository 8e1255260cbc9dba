/*
 * Lays out a card with the picture and sparks on the left and three lines of text on the right.
 * The texts start empty; ExtensionDescriptionPanel receives them together with the picture and the
 * sparks.
 */
namespace Game;

/// <summary>The picture, name and power of an installed item extension.</summary>
static class ExtensionDescriptionPanelView
{
    /// <summary>
    /// The variables declared by As are set while the parts are built in order, so the component
    /// that uses them has to come last.
    /// </summary>
    public static SceneObject Build() =>
        Paper(770, 430)
        [
            Label(Terms.Screens.ItemManipulationWindow_ExtensionDescriptionTitle, Skin.Heading).At(TopLeft, 32, 24),
            Shining(null, 240).At(Left, 90, 16)[Box("Extension").Fill()[new EntityPresentationItemExtensionUI().As(out var picture)]],
            Sparks(190).On(210, 230).As(out ParticleSystem sparks),
            LeftColumn(gap: 4).At(Left, 410, 10)
            [
                Label("", Skin.Quiet).As(out Text extensionClass),
                Label("", Skin.Message).As(out Text name),
                Label("", Skin.Message).As(out Text power)
            ],
            new ExtensionDescriptionPanel
            {
                uiItemExtensionPresentation = picture, extensionClassText = extensionClass, extensionNameText = name, extensionPowerText = power,
                sparks = sparks
            }
        ];
}
