namespace Game;

static class ShaftEventFinishedWindowView
{
    public static SceneObject Build() =>
        PrizeWindow(Terms.Screens.ShaftEventFinishedWindow_Title, new(860, 440), Art.Find("Visuals/Crystals/Sprites/5"))
        [
            SumMessage("").At(Top, 0, 88).As(out UIGenericDataControlBlock profitMessage),
            Button(Terms.Screens.ShaftEventFinishedWindow_ClaimButton, Skin.Green).Size(340, 84).At(Bottom, 0, 50).ThatLeadsOn()
                [new ClaimShaftProfitButton()],
            new ShaftEventFinishedWindow { profitMessage = profitMessage },
            new Samples(_ => EVGlobal.Instance.Get<ILocalHub>().OnShaftEventFinished(1, new() { Premium = 48 }))
        ];
}
