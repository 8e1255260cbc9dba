namespace Game;

static class ShaftEventDailyProfitWindowView
{
    static readonly MultiCurrency SampleProfit = new() { Premium = 12 }, SampleCost = new() { Premium = 40 }, SampleFund = new() { Premium = 200 };

    public static SceneObject Build() =>
        PrizeWindow(Terms.Screens.ShaftEventDailyProfitWindow_Title, new(860, 440), Art.Find("Visuals/Crystals/Sprites/2"))
        [
            SumMessage("").At(Top, 0, 88).As(out UIGenericDataControlBlock messageControlBlock),
            Button(Terms.Screens.ShaftEventDailyProfitWindow_OkButton, Skin.Green).Size(340, 84).At(Bottom, 0, 50).ThatLeadsOn()
                [new ShaftEventDailyProfitOkButton(), new ShaftEventDailyProfitOkButtonActivator()],
            new ShaftEventDailyProfitWindow { messageControlBlock = messageControlBlock },
            new Samples(_ =>
            {
                EVGlobal.Events<TestButtonEvents>().TestEventShaftEventCollapseTimerSet?.Invoke(1, 0, SampleCost, SampleFund);
                EVGlobal.Events<TestButtonEvents>().TestEventRoundProfitNotice?.Invoke(SampleProfit);
            })
        ];
}
