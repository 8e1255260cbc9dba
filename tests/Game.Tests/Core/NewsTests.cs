namespace Tests;

public sealed class NewsTests
{
    [Fact]
    public void Windows_that_open_by_themselves_wait_for_a_player_at_home_with_nothing_else_open_and_for_each_other()
    {
        using var player = new Playtester();
        player.EnterAsGuest();
        var (present, delivery) = (player.The<BotRewardWindow>().Owner, player.The<VadazarePurchaseWindow>().Owner);
        EVGlobal.Events<TestButtonEvents>().TestEventBotRewardAvailable!(new());
        EVGlobal.Events<TestButtonEvents>().TestEventVadazarePurchase!(new() { PrizePartyTicket = true });
        player.Press<ShopWindowButton>();
        AssertShown(false, false);
        player.Press<ShopWindowCloseButton>();
        player.Press<WorldMapButton>();
        AssertShown(false, false);
        player.Press<WorldMapCloseButton>();
        AssertShown(false, true);
        player.Press<OkVadazarePurchaseButton>();
        AssertShown(true, false);

        void AssertShown(bool isPresentShown, bool isDeliveryShown)
        {
            player.Wait(3);
            Assert.Equal((isPresentShown, isDeliveryShown), (present.IsShown, delivery.IsShown));
        }
    }
}
