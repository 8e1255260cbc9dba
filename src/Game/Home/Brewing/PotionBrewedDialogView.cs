/*
 * Builds the element tree of the dialog for a finished potion and wires its parts into
 * PotionBrewedDialog. Parts that change with the potion are captured through out variables while
 * the tree is built, and the dialog component takes them as its properties. That component
 * therefore has to come after the elements it refers to.
 */
namespace Game;

/// <summary>A finished potion, with buttons to sell or store it. Until then it stays in the cauldron.</summary>
static class PotionBrewedDialogView
{
    /// <summary>
    /// Each button carries its own BrewedPotionButtonActivator, so one lock on that type disables
    /// both during a request. The gain labels start empty and get their text when the dialog opens
    /// for a potion. The sample potion goes through the same OpenPotionBrewedDialog event as a real
    /// one, so it takes the normal way through Open.
    /// </summary>
    public static SceneObject Build() =>
        Dialog("PotionBrewedDialog", WindowSize.Medium)
        [
            Ribbon(Terms.Screens.PotionBrewedDialog_Title, 900),
            CloseButton()[new CloseUIElement()],
            Image(Art.Ui.Common.Rays, 520).On(244, 290),
            Box("Potion").Size(290, 290).On(244, 290)[new EntityPresentationTemporaryPotionUI().As(out var picture)],
            Image(Art.Ui.Kit.Star, 110).On(366, 180).As(out SceneObject doubledStar),
            PotionDescriptionView.Build(370).At(TopLeft, 476, 130).As(out PotionDescription description),
            Label(Terms.Screens.PotionBrewedDialog_DoubledText, Skin.Quiet).At(Bottom, 0, 196).As(out SceneObject doubledText),
            Row(gap: 32).At(Bottom, 0, 50)
            [
                Column(gap: 8)
                [
                    Label("", Skin.Message).As(out Text saleGain),
                    Button(Terms.Screens.PotionBrewedDialog_SellPotionButton, Skin.Green).Size(340, 84)
                        [new BrewedPotionButtonActivator(), new SellPotionButton().As(out var sell), new ArrowTarget(Landmark.SellPotion)]
                ],
                Column(gap: 8)
                [
                    Label("", Skin.Message).As(out Text storageGain),
                    Button(Terms.Screens.PotionBrewedDialog_StorePotionButton).Size(340, 84)
                        [new BrewedPotionButtonActivator(), new StorePotionButton().As(out var store)],
                    new StorePotionButtonActivator()
                ]
            ],
            new PotionBrewedDialog
            {
                uiTemporaryPotionPresentation = picture, doubledStar = doubledStar, DoubledText = doubledText, potionDescription = description,
                SaleGain = saleGain, StorageGain = storageGain, sellPotionButton = sell, storePotionButton = store
            }.As(out var dialog),
            new Samples(_ => EVGlobal.Events<GatherWeedEvents>().OpenPotionBrewedDialog?.Invoke(PotionDescriptionView.Sample))
        ];
}
