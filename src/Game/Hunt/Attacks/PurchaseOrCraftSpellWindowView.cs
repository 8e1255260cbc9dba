/*
 * Builds the spell offer window with a card for each way to get a charge, and connects its
 * controls to the PurchaseOrCraftSpellWindow component. As and Saying capture the controls while
 * the expression is evaluated from top to bottom, so the component that receives them has to stand
 * after them.
 */
namespace Game;

/// <summary>Offers three ways to get a spell: watch a video, craft it or buy it.</summary>
static class PurchaseOrCraftSpellWindowView
{
    /// <summary>
    /// The video and craft cards are captured because OnOpen shows or hides them. The gem card is
    /// not captured as a whole, only its price control, so it is on display whenever the window is.
    /// The sample opens the window with both availability flags set to true.
    /// </summary>
    public static SceneObject Build() =>
        Notice(Terms.Screens.PurchaseOrCraftSpellWindow_Title, new(960, 640)).WithBalances().As(out WindowElement window)
        [
            CloseButton()[new PressCancelButton()],
            Row(gap: 36).At(Top, 0, 100)
            [
                Box("Spell").Size(150, 150)[new EntityPresentationActiveUserAttackUI().As(out var spell)],
                LeftColumn(gap: 6)
                [
                    Label("", Skin.Heading).As(out Text spellName),
                    Label(Terms.Screens.PurchaseOrCraftSpellWindow_MessageText, Skin.Message, width: 600, TextAlign.Left)
                ]
            ],
            Row(gap: 20).At(Bottom, 0, 50)
            [
                OptionCard(
                    Art.Ui.Icons.Video,
                    Button(Terms.Screens.PurchaseOrCraftSpellWindow_LowSpellButton)[new LowSpellButton()].As(out Button watch))
                    .As(out SceneObject video)
                [
                    Flag("").Size(84, 46).At(TopRight, -10, -12).Saying(out var adText)
                ],
                OptionCard(Art.Ui.Icons.Hammer, Button(Terms.Screens.PurchaseOrCraftSpellWindow_CraftButton)[new PressCraftButton()])
                    .As(out SceneObject craft),
                OptionCard(Art.Ui.Kit.Gem,
                    Button("", Skin.Green)[new PressPurchaseButton(), new UIMultiCurrencyControl { isPrice = true }.As(out var currency)])
            ],
            new PurchaseOrCraftSpellWindow
            {
                window = window, spell = spell, spellName = spellName, currency = currency, creationButton = craft,
                adLowSpellButtonObj = video, adLowSpellButton = watch, adText = adText
            },
            new Samples(_ => EVGlobal.Events<MonsterHuntEvents>().OpenPurchaseOrCraftSpellWindow?.Invoke(
                SampleBattle.Spell(16, 2400, 0, 6, price: 5), true, true))
        ];

    /// <summary>
    /// The button is 28 narrower than the card, which leaves 14 on each side, the same as below it.
    /// Three cards and two gaps of 20 take 832 of the window's width of 960, so a wider card or a
    /// fourth one needs new sizes.
    /// </summary>
    static SceneObject OptionCard(Picture picture, SceneObject button) =>
        Card(width: 264, height: 260)[Image(picture, 124).At(Top, 0, 22), button.Size(236, 84).At(Bottom, 0, 14)];
}
