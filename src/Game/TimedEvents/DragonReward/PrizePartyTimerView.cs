namespace Game;

/// <summary>The home room's button for the dragon reward, with a countdown to the prize party and a badge for a missing ticket.</summary>
static class PrizePartyTimerView
{
    public static SceneObject Build() =>
        Plaque(Terms.Screens.HomeRoom_PrizeFundButton, Art.Ui.Icons.Dragon, spill: 20)
        [
            Image(Art.Ui.Kit.Badge, 56).At(TopRight, -10, -6)[Image(Art.Ui.Icons.Ticket, 44).At(Middle)].Off().As(out SceneObject ticketNotifier),
            Label("", Skin.Caption).At(Bottom, 0, -56).As(out SceneObject timerText),
            new Samples(_ =>
            {
                ticketNotifier.Active = true;
                _ = timerText[new Countdown(93810)];
            })
        ].As(out Button prizeFundButton);
}
