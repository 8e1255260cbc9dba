namespace Tests;

public sealed class NewsTests
{
    /// <summary>Each with the button that closes it.</summary>
    static readonly Dictionary<Type, Type> Windows = new()
    {
        [typeof(BotRewardWindow)] = typeof(CloseBotRewardWindowButton),
        [typeof(ShaftEventCashbackWindow)] = typeof(CloseShaftEventCashbackWindowButton),
        [typeof(VadazarePurchaseWindow)] = typeof(OkVadazarePurchaseButton),
        [typeof(DragonRewardNotificationWindow)] = typeof(PrizeShareGetButton),
        [typeof(SeasonedFinishedWindow)] = typeof(SeasonedFinishedWindowOkButton),
        [typeof(ShaftEventDailyProfitWindow)] = typeof(ShaftEventDailyProfitOkButton),
        [typeof(LixiAnnounceWindow)] = typeof(CloseLixiAnnounceWindowButton)
    };

    [Fact]
    public void Windows_that_open_by_themselves_wait_for_a_player_at_home_with_nothing_else_open_and_for_each_other()
    {
        using var player = new Playtester();
        player.EnterAsGuest();
        player.Press<ShopWindowButton>();
        var test = EVGlobal.Events<TestButtonEvents>();
        test.TestEventBotRewardAvailable!(new());
        test.TestEventShaftEventCashbackAvailable!(1, new());
        test.TestEventVadazarePurchase!(new() { PrizePartyTicket = true });
        test.TestEventRoundProfitNotice!(new() { Premium = 1 });
        test.TestEventShaftEventCollapseTimerSet!(1, 100, new(), new());
        player.Change(world => world.Players[0].Party.Unclaimed = new() { Premium = 2 });
        player.Do("push me OnPrizeShareAvailable {\"Premium\":2}");
        foreach (var phase in (string[])["WINTER Active", "WINTER None", "LIXI Announced"])
        {
            player.Do($"phase me {phase}");
            player.Wait(1);
        }
        AssertOpen(0);
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(WorldmapGameContext), 0);
        AssertOpen(0);
        player.Press<WorldMapCloseButton>();
        for (var left = Windows.Count; left > 0; left--)
        {
            var window = AssertOpen(1)[0];
            if (window is BotRewardWindow) test.TestEventBotRewardAvailable!(new()); // a renewed login repeats it, and yet one offer is enough
            player.Press(player.All<GameComponent>().First(button => button.GetType() == Windows[window.GetType()] && button.Owner.IsShown).Owner);
            if (player.Sees(Terms.Screens.ShaftEventHintWindow_Title)) player.Press<ShaftEventCloseHintWindowButton>();
        }
        AssertOpen(0);

        List<GameComponent> AssertOpen(int count)
        {
            player.Wait(3);
            var open = player.All<GameComponent>().Where(window => Windows.ContainsKey(window.GetType()) && window.Owner.IsShown).ToList();
            Assert.Equal(count, open.Count);
            return open;
        }
    }
}
