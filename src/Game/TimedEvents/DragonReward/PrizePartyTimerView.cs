namespace Game;

/// <summary>The way to the dragon from the home room: how long until the party, and whether a ticket is missing.</summary>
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
