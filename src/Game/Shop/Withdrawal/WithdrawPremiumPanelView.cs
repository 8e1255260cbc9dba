namespace Game;

static class WithdrawPremiumPanelView
{
    public static SceneObject Build() => Build(out _);

    public static SceneObject Build(out WithdrawPremiumPanelScrollView list) =>
        Box("WithdrawPremiumPanel").Fill()
        [
            ScrollRow(402, 400).FillAcross(38, 156)
            [
                new WithdrawPremiumPanelScrollView().As(out list),
                new Samples(row => row.Get<WithdrawPremiumPanelScrollView>().Setup(0))
            ],
            Speech("", 900, size: 132).At(Bottom, 0, 56).Saying(out var description),
            new WithdrawPremiumPanel { withdrawPremiumDescription = description }
        ];
}
