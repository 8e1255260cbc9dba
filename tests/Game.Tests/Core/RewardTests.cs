namespace Tests;

/// <summary>What the player is given flies to its counter or its place.</summary>
public sealed class RewardTests : IDisposable
{
    readonly Playtester player = new(hasProxy: true);

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();

    FlyingReward[] Flying => [.. player.All<FlyingReward>().Where(flying => flying.Owner.IsShown)];
    string[] Gains => [.. player.All<RewardPop>().Where(pop => pop.Owner.IsShown).Select(pop => pop.gain.Content.ToString())];

    public RewardTests()
    {
        player.EnterAsGuest();
        player.Do("give me 5000 100 0");
        player.Wait(3);
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void Coins_fly_from_the_press_to_the_counter_in_front_and_the_next_press_needs_no_patience()
    {
        player.Press<IngameBalanceButton>();
        player.Press(player.The<ExchangePremiumPanelScrollView>().entityButtonList[0].Owner);
        var yes = player.The(Terms.UI.GeneralDialogs_Yes).FindUpwards<Button>()!.Owner;
        var start = yes.Middle;
        yes.Scene!.Press(yes);
        player.WaitUntil(() => Flying.Length > 1);
        Assert.All(Flying, coin => Assert.InRange((coin.Owner.Middle - start).Length(), 0, 100));

        player.WaitUntil(() => Gains.Length > 0);
        Assert.Equal(["+250"], Gains);
        var counter = player.The<PremiumShopWindow>().Owner.All<GainNotice>()[0].Owner.Children[0];
        Assert.Equal(counter.Middle, player.All<RewardPop>().Single(pop => pop.Owner.IsShown).Owner.Middle);
        player.Press(EditKey.Escape);
        Assert.False(player.The<PremiumShopWindow>().Owner.IsShown);
        player.Wait(2);
        Assert.Equal((0, 0), (Flying.Length, Gains.Length));
    }

    [Fact]
    public void Two_rewards_of_one_moment_are_one_sum_and_what_nobody_pressed_for_only_pops()
    {
        var balance = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance;
        Hub.OnMoneyBalanceChanged(new(balance) { Ingame = balance.Ingame + 5 });
        Hub.OnMoneyBalanceChanged(new(balance) { Ingame = balance.Ingame + 12, Premium = balance.Premium + 1.27 });
        player.Wait(0.1);
        Assert.Empty(Flying);
        Assert.Equal(["+1.27", "+12"], Gains.Order());
    }

    [Fact]
    public void The_money_of_a_new_level_waits_for_its_window_and_is_no_part_of_what_was_earned()
    {
        var needed = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.NextLevelExperience;
        player.Do($"give me 17 0 {needed}");
        player.WaitUntil(() => Gains.Length > 0);
        Assert.Equal([$"+{needed}", "+17"], Gains.Order());
        player.Wait(3);
        Assert.Equal((0, 0), (Flying.Length, Gains.Length));

        var named = player.The<LevelGift>().Owner.All<Text>().First().Content.ToString(); // "{coin} 250  {gem} 6"
        player.Press<LevelCongratulationOKButton>();
        Assert.NotEmpty(Flying);
        player.WaitUntil(() => Gains.Length > 1);
        Assert.Equal(named, $"{{coin}} {Gains[0][1..]}  {{gem}} {Gains[1][1..]}");
    }

    [Fact]
    public void A_bought_thing_goes_to_the_chest_and_a_screen_left_meanwhile_keeps_nothing_in_the_air()
    {
        player.Press<ShopWindowButton>();
        player.WaitUntil(() => player.The<ShopItemPanelScrollView>().entityButtonList.Count > 8);
        player.Press<ShopItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        var thing = Assert.Single(Flying);
        Assert.Equal(0, Allocations.BytesOf(((IFrameStep)thing).FrameStep));

        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(WorldTreeGameContext), 0);
        player.Wait(1);
        Assert.Equal((0, 0), (Flying.Length, Gains.Length));
    }

    [Fact]
    public void Kept_potions_and_what_letters_bring_have_their_moment_too()
    {
        player.Ask(Hub.BrewPotion(1, [3]));
        player.Wait(80, frameTime: 0.5);
        player.Press<GatherWeedsButton>();
        player.Press<TemporaryPotionButton>();
        player.Press<StorePotionButton>();
        Assert.Single(Flying);

        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(HomeRoomGameContext), 0);
        foreach (var letter in (int[])[6, 3, 4, 2]) player.Do($"letter me {letter}"); // a cauldron, a polish, materials and spells
        player.Wait(2);
        player.Press<PostSystemButton>();
        player.Press(Terms.Screens.PostSystemWindow_CollectAllButton);
        player.Press(EditKey.Enter);
        Assert.Equal(4, Flying.Count(flying => flying.IsThing));
    }

    [Fact]
    public void What_was_earned_while_away_is_no_reward_of_the_next_login()
    {
        var id = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Id;
        player.Proxy.SetState(FaultyProxy.State.Cut);
        player.Wait(1);
        player.Do($"give {id} 700 0 5"); // nobody is "me" once the server has noticed
        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() =>
        {
            Assert.Equal((0, 0), (Flying.Length, Gains.Length));
            return EVGlobal.Instance.Get<HomeAccountDataProvider>().Data is { Balance.Ingame: > 5700 };
        });
        for (var i = 0; i < 30; i++)
        {
            player.Wait(0.1);
            Assert.Equal((0, 0), (Flying.Length, Gains.Length));
        }
    }
}
