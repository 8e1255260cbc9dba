namespace Tests;

public sealed partial class JourneyTests
{
    void CelebrateWithTheDragon()
    {
        MoveEvent("PARTY", "Day");
        player.Press<PrizeFundButton>();
        player.Press<DragonRewardOpenContextHelpButton>();
        player.Press<DragonRewardCloseContextHelpButton>();
        player.Press<BuyPrizePartyTicketButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<DragonRewardRatingButton>();
        player.Press(Terms.Screens.DragonRewardRating_NextPartyTab);
        player.Press<CloseDragonRewardRatingButton>();
        player.Press<DragonRewardCloseButton>();
        player.Do("activity me 24");
        player.Do("party me");
        player.Wait(1);
        player.Press<PrizeShareGetButton>();
    }

    void SpendTheLongNight()
    {
        MoveEvent("WINTER", "Announced");
        player.Press<SeasonedEventButton>();
        player.Press<HelpButton>();
        Close();
        Close();
        MoveEvent("WINTER", "Active");
        player.Do("festive me 900 0");
        player.Press<SeasonedEventButton>();
        player.Press<SeasonedShopButton>();
        player.Press<SeasonedItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press<ShopWindowCloseButton>();
        MoveEvent("WINTER", "Passive");
        MoveEvent("WINTER", "None");
        player.Press<SeasonedFinishedWindowOkButton>();
    }

    void OpenTheRedEnvelopes()
    {
        MoveEvent("LIXI", "Announced");
        player.Press<CloseLixiAnnounceWindowButton>();
        MoveEvent("LIXI", "Active");
        player.Do("festive me 0 900");
        player.Press<LixiEventButton>();
        player.Press(Terms.Screens.LixiShopWindow_ExchangeTab);
        player.Press(Terms.Screens.LixiShopWindow_WithdrawTab);
        player.Press(Terms.Screens.LixiShopWindow_TransactionsTab);
        player.Press<LixiShopWindowCloseButton>();
        MoveEvent("LIXI", "Passive");
        MoveEvent("LIXI", "None");
        player.Press<LixiFinishedWindowOkButton>();
    }

    void DigInTheShaft()
    {
        MoveEvent("SHAFT", "Announced");
        player.Press<ShaftEventPreNotificationWindowCloseButton>();
        MoveEvent("SHAFT", "Invited");
        player.Press<ShaftEventButton>();
        player.Wait(1);
        player.Press(Terms.UI.ShaftEventMessage_OK1);
        player.Press<ShaftEventMessageNoButtonsButton>();
        Knock(4);
        player.Press(Terms.UI.ShaftEventMessage_OK2);
        player.Press<SpecialItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(Terms.UI.ShaftEventMessage_OK1);
        player.Press<ShaftEventMessageNoButtonsButton>();
        Knock(8);
        player.WaitUntil(() => player.Sees(Terms.Screens.ShaftEvent_Title));
        player.Wait(1);

        player.Press<ShaftEventOpenContextHelpButton>();
        player.Press<ShaftEventCloseContextHelpButton>();
        player.Press<ShaftEventHintButton>();
        player.Press<ShaftEventCloseHintButton>();
        player.Press<ShaftRatingButton>();
        player.Press<CloseShaftRatingScreenButton>();
        player.Press<ShaftEventUpgradePickaxeButton>();
        player.Press<SpecialItemManipulationWindowCloseButton>();
        EndRound();
        player.Press<ShaftEventDailyProfitOkButton>();
        player.Press<ShaftEventCloseHintWindowButton>();
        player.Press<ShaftEventCloseButton>();
        for (var round = 2; round <= 6; round++) EndRound();
        if (player.The<ShaftEventDailyProfitWindow>().Owner.IsShown) player.Press<ShaftEventDailyProfitOkButton>();
        player.Press<ClaimShaftProfitButton>();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.WaitUntil(() => player.The<ClaimShaftEventCashbackButton>().Owner.IsShown);
        player.Wait(0.5);
        player.Press<ClaimShaftEventCashbackButton>();
        while (player.The<ShaftEventCashbackWindow>().Owner.IsShown) player.Press<OkShaftEventCashbackButton>();
    }

    void EndRound()
    {
        player.Do("round me");
        player.Wait(1);
    }

    /// <summary>Knocks at the shaft's wall.</summary>
    void Knock(int times)
    {
        for (; times > 0; times--) player.PressOnce(player.The<WorldWallTapperEntityPresentation>().Owner);
    }
}
