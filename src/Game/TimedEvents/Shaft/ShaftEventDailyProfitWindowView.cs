namespace Game;

static class ShaftEventDailyProfitWindowView
{
    public static SceneObject Build() =>
        PrizeWindow(Terms.Screens.ShaftEventDailyProfitWindow_Title, new(860, 440), Art.Find("Visuals/Crystals/Sprites/2"))
        [
            SumMessage(Terms.UI.ShaftEventDailyProfit_NormalMessage.With(new MultiCurrency { Premium = 12 }.ControlFormat()))
                .At(Top, 0, 88).As(out UIGenericDataControlBlock messageControlBlock),
            Button(Terms.Screens.ShaftEventDailyProfitWindow_OkButton, Skin.Green)
                .Size(340, 84).At(Bottom, 0, 50).As(out Button shaftEventDailyProfitOkButton)
        ];
}
