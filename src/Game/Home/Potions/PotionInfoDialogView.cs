namespace Game;

static class PotionInfoDialogView
{
    public static SceneObject Build() =>
        Window(Terms.Screens.PotionInfoDialog_Title, WindowSize.Medium)
        [
            Image(Art.Ui.Common.Rays, 480).On(240, 300),
            Image(Art.Ui.Kit.Shadow, 300).On(240, 436),
            Box("Potion").Size(300, 300).On(240, 300)[new EntityPresentationPotionUI().As(out var picture)],
            PotionDescriptionView.Build(380).At(TopLeft, 450, 140).As(out PotionDescription description),
            Label("", Skin.Message).At(Bottom, 0, 142).As(out Text saleGain),
            Button(Terms.Screens.PotionInfoDialog_SellStoredPotionButton, Skin.Green).Size(320, 84).At(Bottom, 0, 50)
                [new SellStoredPotionButton().As(out var sell)],
            new PotionInfoDialog { uiPotionPresentation = picture, potionDescription = description, saleGain = saleGain, sellPotionButton = sell },
            new Samples(_ => EVGlobal.Events<RoomEvents>().PotionPressed?.Invoke(PotionDescriptionView.Sample))
        ];
}
