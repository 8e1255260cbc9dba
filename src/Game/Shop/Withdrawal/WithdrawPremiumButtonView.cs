namespace Game;

static class WithdrawPremiumButtonView
{
    public static SceneObject Build()
    {
        var card = Card();
        return card
        [
            Standing(null, 210).At(Top, 0, 46).As(out SceneObject picture),
            Button(Terms.Screens.PremiumShopWindow_WithdrawButton, Skin.Green).At(Bottom, 0, 18)[new WithdrawPremiumButtonActivator()]
                .As(out Button withdraw),
            Closed().As(out SceneObject closed),
            SelectedBorder(),
            new Button(),
            new WithdrawPremiumButton
            {
                card = card.Get<Frame>(),
                buyButton = withdraw,
                blockchainImage = picture.All<Image>().Last(),
                blockchainPad = closed
            }
        ];
    }

    /// <summary>The overlay for a withdrawal method that is unavailable. Presses go through it to the card, which then says so.</summary>
    static SceneObject Closed()
    {
        var closed = Box("Closed").Fill()
        [
            Button(Terms.Screens.PremiumShopWindow_WithdrawButton).Disabled().At(Bottom, 0, 18),
            Image(Art.Ui.Icons.Lock, 110).At(Middle, 70, 40)
        ];
        closed.Untouchable = true;
        return closed;
    }
}
