namespace Game;

/// <summary>Offers three ways to get a spell: watch a video, craft it or buy it.</summary>
static class PurchaseOrCraftSpellWindowView
{
    public static SceneObject Build() =>
        Window(Terms.Screens.PurchaseOrCraftSpellWindow_Title, new(960, 640))
        [
            Row(gap: 36).At(Top, 0, 100)
            [
                Image(MonsterLook.Attack(16), 150),
                Label(Terms.Screens.PurchaseOrCraftSpellWindow_MessageText, Skin.Message, width: 600, TextAlign.Left)
            ],
            Row(gap: 20).At(Bottom, 0, 50)
            [
                OptionCard(Art.Ui.Icons.Video, Button(Terms.Screens.PurchaseOrCraftSpellWindow_LowSpellButton)[new LowSpellButton()])
                [
                    Flag("3/5").Size(84, 46).At(TopRight, -10, -12).Saying(out var adText)
                ],
                OptionCard(Art.Ui.Icons.Hammer, Button(Terms.Screens.PurchaseOrCraftSpellWindow_CraftButton).As(out Button pressCraftButton)),
                OptionCard(Art.Ui.Kit.Gem, Button("{gem} 6", Skin.Green).As(out Button pressPurchaseButton))
            ]
        ];

    static SceneObject OptionCard(Picture picture, SceneObject button) =>
        Card(width: 264, height: 260)[Image(picture, 124).At(Top, 0, 22), button.Size(236, 84).At(Bottom, 0, 14)];
}
