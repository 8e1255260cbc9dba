namespace Game;

/// <summary>The home room's button for the dragon reward, with a countdown to the prize party and a badge for a missing ticket.</summary>
static class PrizePartyTimerView
{
    public static SceneObject Build() =>
        Plaque(Terms.Screens.HomeRoom_PrizeFundButton, Art.Ui.Icons.Dragon, spill: 20)
        [
            Image(Art.Ui.Kit.Badge, 56).At(TopRight, -10, -6)[Image(Art.Ui.Icons.Ticket, 44).At(Middle), new TicketNotifier()]
                .Off().As(out SceneObject ticketNotifier),
            CountdownLabel(Skin.Caption).At(Bottom, 0, -56),
            new PrizeFundButton(),
            new PrizeFundButtonHider().As(out var hider),
            new Samples(_ =>
            {
                ticketNotifier.Active = true;
                hider.SetGOActive(true);
            })
        ];

    public static SceneObject CountdownLabel(TextStyle style) =>
        Label("", style)
        [
            new Countdown { Format = new(DayFormat.Always, HidesSeconds: true) }.As(out var countdown),
            new PrizePartyTimer { timerText = countdown },
            new Samples(_ => countdown.Set(93810))
        ];
}
