namespace Game;

sealed class ShaftFeature : Feature
{
    public override SceneObject[] Screens() => [ShaftEventView.Build(), ShaftRatingView.Build()];

    public override SceneObject[] Windows() =>
    [
        ShaftEventPreNotificationWindowView.Build(),
        ShaftEventInvitationWindowView.Build(),
        ShaftEventDailyProfitWindowView.Build(),
        ShaftEventFinishedWindowView.Build(),
        ShaftEventCashbackWindowView.Build(),
        ShaftEventHintWindowView.Build(),
        ShaftEventHintsView.Build(),
        ShaftEventContextHelpView.Build(),
        SpecialItemManipulationWindowView.Build(),
        ShaftEventMessageDialogView.Build(),
        ShaftEventReturnMessageDialogView.Build()
    ];

    public override void AddTemplates(UniversalObjectPool pool)
    {
        pool.AddTemplate<SpecialShopItemButton>(SpecialShopItemButtonView.Build);
        pool.AddTemplate<ShaftReferralEntry>(ShaftReferralEntryView.Build);
    }
}
