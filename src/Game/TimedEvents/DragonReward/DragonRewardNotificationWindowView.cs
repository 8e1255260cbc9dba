namespace Game;

static class DragonRewardNotificationWindowView
{
    public static SceneObject Build() =>
        PrizeWindow(Terms.Screens.DragonRewardNotificationWindow_Title, new(860, 440), Art.Ui.Creatures.Dragon)
        [
            Column(gap: 10).At(Top, 0, 88)
            [
                Label(Terms.Screens.DragonRewardNotificationWindow_MessageText, Skin.Message, width: 700),
                SumMessage(new MultiCurrency { Premium = 3 }.ControlFormat()).As(out UIGenericDataControlBlock prizeShareSumDisplay)
            ],
            HelpLeaf().Off().As(out SceneObject helpLeaf),
            Button(Terms.Screens.DragonRewardNotificationWindow_GetButton, Skin.Green).Size(340, 84).At(Bottom, 0, 50).ThatLeadsOn()
                [new PrizeShareGetButton()],
            new DragonRewardNotificationWindow { prizeShareSumDisplay = prizeShareSumDisplay, helpLeaf = helpLeaf }
        ];
}
