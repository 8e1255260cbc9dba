using System.Collections.Concurrent;

namespace Tests;

/// <summary>How the game shows refusals, logouts, maintenance and slow answers.</summary>
public sealed class ConnectionTests : IDisposable
{
    readonly Playtester player = new();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();

    public ConnectionTests() => player.EnterAsGuest();

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_refusal_is_explained_or_leads_to_the_shop_that_helps()
    {
        var raised = new List<string>();
        EVGlobal.Events<BattleEnergyShopWindowEvents>().OpenWindow += () => raised.Add("energy");
        EVGlobal.Events<PremiumShopWindowEvents>().OpenPremiumShopWindow += () => raised.Add("gems");
        EVGlobal.Events<TeamMonsterEvents>().InvalidMonsterEncountered += () => raised.Add("monster");
        EVGlobal.Events<GlobalUIEvents>().ResetControlInteractivity += () => raised.Add("free");

        Refuse("ServerError/P_InsufficientBattleEnergyLK", Terms.UI.InsufficientBattleEnergy_ConfirmBuy, Terms.UI.GeneralDialogs_Yes);
        Refuse("ServerError/P_InsufficientFundsLK", $"{Terms.ServerError.InsufficientFunds}\n{Terms.UI.ServerError_GrowBalance}",
            Terms.UI.GeneralDialogs_Yes);
        Assert.True(player.The<PremiumShopWindow>().Owner.IsShown);
        Refuse("ServerError/P_InvalidUserLK", Terms.ServerError.InvalidUser, Terms.UI.GeneralDialogs_Ok,
            Terms.Screens.GeneralServerError_RefusalTitle);
        Refuse("ServerError/P_OfLaterDaysLK", "Oh! $REASON:ServerError/P_OfLaterDaysLK$ Dear.", Terms.UI.GeneralDialogs_Ok,
            Terms.Screens.GeneralServerError_Title);
        Hub.OnError("$REASON:ServerError/P_NoMonsterLK$");

        Assert.Equal(["free", "energy", "free", "gems", "free", "free", "free", "monster"], raised);

        void Refuse(string reason, Term words, Term answer, Term? title = null)
        {
            Hub.OnError($"Oh! $REASON:{reason}$ Dear.");
            player.Wait(0.5);
            Assert.True(player.Sees(words));
            if (title is { } ribbon) Assert.True(player.Sees(ribbon));
            player.Press(answer);
        }
    }

    [Fact]
    public void A_player_whom_the_server_sends_away_confirms_it_and_can_come_back()
    {
        Hub.OnLoggedOut();
        player.Wait(12);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Wait(1);
        Assert.Equal(-1, player.Ask(Hub.WhoAmI()));
        player.EnterAsGuest();
        Assert.NotEqual(-1, player.Ask(Hub.WhoAmI()));
    }

    [Fact]
    public void A_new_connection_has_the_same_player_and_ends_the_maintenance()
    {
        var me = player.Ask(Hub.WhoAmI());
        Hub.OnMaintenance();
        player.Wait(0.5);
        Assert.True(player.Sees(Terms.Screens.TechnicalMaintenanceWindow_Title));

        Hub.Reconnect();
        player.Wait(12);
        Assert.Equal(me, player.Ask(Hub.WhoAmI()));
        Assert.False(player.Sees(Terms.Screens.TechnicalMaintenanceWindow_Title));
    }

    [Fact]
    public void A_new_connection_leaves_the_gem_shop_at_its_page()
    {
        player.Press<PremiumBalanceButton>();
        player.Press(Terms.Screens.PremiumShopWindow_TransactionsTab);
        Hub.Reconnect();
        player.Wait(12);
        Assert.True(player.The<TransactionPanel>().Owner.IsShown);
    }

    [Fact]
    public void A_game_that_comes_back_from_the_background_tries_its_connection_at_once()
    {
        var clean = 0;
        EVGlobal.Events<SystemEvents>().CleanReconnect += () => clean++;
        player.Wait(6); // the first connection check is over
        player.The<Reconnector>().OnApplicationPause(paused: false);
        player.Wait(0.2);
        Assert.Equal(1, clean);
        player.Wait(12);
        Assert.Equal(1, clean);
    }

    [Fact]
    public void Enter_closes_what_the_server_says_from_front_to_back()
    {
        Hub.OnMaintenance();
        Hub.OnError("No soup today");
        player.Wait(0.5);
        for (var open = 2; open > 0; open--)
        {
            Assert.Equal(open, new[] { Terms.Screens.TechnicalMaintenanceWindow_Title, "No soup today" }.Count(player.Sees));
            player.Press(EditKey.Enter);
        }
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
    }

    [Fact]
    public void A_game_that_is_too_old_shows_the_way_to_a_newer_one()
    {
        var (shown, before) = (new List<Uri>(), Browser.Show);
        Browser.Show = page =>
        {
            shown.Add(page);
            return true;
        };
        EVGlobal.Events<GlobalUIEvents>().ServerCompatibilityIssue!();
        player.Wait(0.5);
        player.Press<UpdateApplicationButton>();
        Browser.Show = before;
        Assert.Equal("thornwick.example", Assert.Single(shown).Host);
    }

    [Fact]
    public void Only_long_waits_are_covered_and_none_for_ever()
    {
        var busy = EVGlobal.Events<BusyScreenEvents>().Busy!;
        var settings = EVGlobal.Instance.Get<ConfigurationManager>().Get<NetworkSettings>();

        busy(true, "short", 0, false);
        Assert.False(IsCoveredAfter(settings.PingInterval - 1));
        busy(false, "short", 0, false);
        Assert.False(IsCoveredAfter(2));

        busy(true, "long", 0, false);
        busy(true, "another", 0, false);
        Assert.True(IsCoveredAfter(settings.PingInterval + 1));
        Assert.False(IsCoveredAfter(settings.WaitBeforeReconnect));

        busy(true, "known to be long", 3, true);
        Assert.True(IsCoveredAfter(1));
        busy(false, "anybody", 0, false);
        Assert.False(IsCoveredAfter(0.5));

        bool IsCoveredAfter(double seconds)
        {
            player.Wait(seconds);
            return player.Sees(Terms.Screens.General_LoadingText);
        }
    }
}

/// <summary>What a player hears who goes on playing while the server is away.</summary>
public sealed class NoAnswerTests
{
    [Fact]
    public void A_server_that_is_away_leaves_no_call_whose_failure_nobody_has_seen()
    {
        using var player = new Playtester(hasProxy: true);
        player.EnterAsGuest();
        CollectGarbage(); // that of earlier tests
        var unseen = new ConcurrentQueue<string>();
        Log.Written += Listen;
        try
        {
            player.Proxy.SetState(FaultyProxy.State.Cut);
            player.Wait(40, frameTime: 0.1);
            CollectGarbage();
        }
        finally { Log.Written -= Listen; }
        Assert.Empty(unseen);

        void Listen(LogLevel level, string line)
        {
            if (line.StartsWith("A task that nobody awaits", StringComparison.Ordinal)) unseen.Enqueue(line);
        }

        static void CollectGarbage()
        {
            for (var i = 0; i < 3; i++) // what a finalizer has kept goes with the next round
            {
                GC.Collect();
                GC.WaitForPendingFinalizers();
            }
        }
    }

    [Theory]
    [InlineData(nameof(IServer.PurchaseActivityPrizePartyTicket))]
    [InlineData(nameof(IServer.ForceMonsterEscape))]
    public void A_lost_answer_is_told_once_and_not_as_a_refusal(string call)
    {
        var cutter = new CallCutter();
        using var player = new Playtester(hasProxy: true, cutter);
        player.EnterAsGuest();
        if (call == nameof(IServer.ForceMonsterEscape))
        {
            EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(MonsterHuntGameContext), 1);
            player.Wait(1);
            player.Press<StartBattleButton>();
            player.Press<StopBattleButton>();
        }
        else
        {
            player.ReachLevel(2);
            player.Do("phase me PARTY Day");
            player.Wait(1);
            player.Press<PrizeFundButton>();
            player.Press<BuyPrizePartyTicketButton>();
        }
        cutter.CutAt(call, Lost.Replies, player.Proxy);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.Screens.General_NoAnswerText));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
    }

    [Theory]
    [InlineData("none", 5, false)]
    [InlineData("none", 5, true)]
    [InlineData("victory", 5, false)]
    [InlineData("victory", 5, true)]
    [InlineData("escape", 145, false)]
    [InlineData("escape and return", 300, true)]
    public void A_neighbours_battle_that_ends_while_the_line_is_lost_is_left(string end, int seconds, bool isAtWorkbench)
    {
        using var player = new Playtester(hasProxy: true);
        player.EnterAsGuest();
        player.ReachLevel(3);
        var neighbour = player.ConnectAnother();
        var neighbourId = player.Ask(neighbour.WhoAmI());
        player.Do($"level {neighbourId} 3");
        player.Do($"team {neighbourId} 3");
        var (monsterId, attackId) = (0L, 0L);
        player.Change(world =>
        {
            monsterId = world.Player(neighbourId)!.Monsters.Single(owned => owned.IsTeam).Monster.Id;
            attackId = world.Player(neighbourId)!.Spells.First(attack => attack is { Amount: > 0, RequiresPotion: false }).Id;
        });
        player.Ask(neighbour.StartMonsterBattle(monsterId));
        player.WaitUntil(() => EVGlobal.Instance.Get<HomeMonstersProvider>().Find(monsterId) is not null);
        player.Ask(EVGlobal.Instance.Get<ILocalHub>().JoinTeamMonsterBattle(monsterId));
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(TeamMonsterHuntGameContext), monsterId);
        player.Wait(1);
        if (isAtWorkbench) player.Press<OpenCraftButton>();
        player.Proxy.SetState(FaultyProxy.State.Cut);
        player.Change(world => world.Player(neighbourId)!.Monsters.Single(owned => owned.IsTeam).Monster.CurrentHP = end == "victory" ? 1 : 100_000);
        if (end == "victory") player.Ask(neighbour.AttackMonster(monsterId, attackId, 0));
        if (seconds == 5) // neither the battle nor the monster's absence ends while a busy machine connects again
            player.Change(world => world.Player(neighbourId)!.Monsters.Single(owned => owned.IsTeam).ReadyAt += TimeSpan.FromHours(1));
        player.Wait(seconds, frameTime: 1);
        var account = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data;
        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data != account);
        player.Wait(1);
        if (isAtWorkbench) player.Press(EditKey.Escape);
        if (end == "victory")
        {
            player.WaitUntil(() => player.Sees(Terms.Screens.MonsterBattleVictoryWindow_EmptyRewardText));
            player.Press<VictoryWindowOkButton>();
        }
        player.Wait(3);
        Assert.Equal(
            end == "none" ? nameof(TeamMonsterHuntGameContext) : nameof(HomeRoomGameContext), player.The<GameContextSelector>().CurrentContextName);
    }

    [Fact]
    public void A_refund_that_was_paid_without_an_answer_is_not_offered_again()
    {
        var cutter = new CallCutter();
        using var player = new Playtester(hasProxy: true, cutter);
        player.EnterAsGuest();
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        player.Change(world => world.Players[0].Shaft.OpenCashbacks.Add(1));
        hub.Reconnect();
        player.WaitUntil(() => player.The<ClaimShaftEventCashbackButton>().Owner.IsShown);
        cutter.CutAt(nameof(IServer.ClaimSpecialEventCashback), Lost.Replies, player.Proxy);
        player.Press<ClaimShaftEventCashbackButton>();
        player.WaitUntil(() => player.Sees(Terms.Screens.General_NoAnswerText));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() => hub.Connected);
        player.Wait(20, frameTime: 0.1);
        foreach (var screen in (string[])[nameof(WorldmapGameContext), nameof(HomeRoomGameContext)])
        {
            EVGlobal.Events<GameContextEvents>().ActivateGameContext!(screen, 0);
            player.Wait(5);
        }
        Assert.True(player.IsAtHome);
        Assert.False(player.The<ClaimShaftEventCashbackButton>().Owner.IsShown);
    }

    [Fact]
    public void Without_an_answer_lists_keep_what_they_show_and_the_chosen_thing_stays_chosen()
    {
        using var player = new Playtester(hasProxy: true);
        player.EnterAsGuest();
        player.ReachLevel(3);
        player.Do("give me 5000 0 0");
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        var offer = player.Ask(hub.GetPurchaseableItems()).First(offer => offer.Class == ItemClass.Decoration);
        for (var i = 0; i < 2; i++) Assert.True(player.Ask(hub.PurchaseItem(offer.Id)));
        player.Press<StoreroomWindowButton>();
        var stored = player.The<StoreroomItemsPanelScrollView>();
        player.PressOnce(stored.entityButtonList[1].Owner);
        var chosen = stored.SelectedRecord;
        Cut();
        player.Press<MoveToLoungeButton>();
        AssertTold();
        Assert.Equal(chosen, stored.SelectedRecord);
        Assert.True(player.The<MoveToLoungeButton>().Owner.Get<Button>().Interactable);
        player.Press<StoreroomWindowCloseButton>();
        Mend();

        player.Press<OpenCraftButton>();
        var recipes = player.The<ItemReceiptScrollView>();
        Assert.NotEmpty(recipes.EntityList);
        Cut();
        player.Press<IncreaseElaborationButton>();
        AssertTold();
        Assert.NotEmpty(recipes.EntityList);
        player.Press<CloseCraftButton>();
        Mend();

        player.Press<OpenSchoolScreenButton>();
        player.Press<BrowseSchoolButton>();
        var schools = player.The<SchoolScrollView>();
        Assert.NotEmpty(schools.EntityList);
        player.Wait(player.The<SchoolRatingPanel>().refreshTimeout); // until the button is free again
        Cut();
        player.Press<RefreshSchoolRatingButton>();
        AssertTold();
        Assert.NotEmpty(schools.EntityList);

        void Cut()
        {
            player.Proxy.SetState(FaultyProxy.State.Cut);
            player.WaitUntil(() => !hub.Connected);
            player.WaitUntil(() => !player.The<BusyScreenController>().Owner.IsShown);
        }

        void Mend()
        {
            player.Proxy.SetState(FaultyProxy.State.Good);
            player.WaitUntil(() => hub.Connected);
            player.Wait(20, frameTime: 0.1);
        }

        void AssertTold()
        {
            Assert.True(player.Sees(Terms.Screens.General_NoAnswerText));
            player.Press(Terms.UI.GeneralDialogs_Ok);
        }
    }

    [Fact]
    public void A_press_that_does_not_reach_the_server_says_so_once_and_the_game_by_itself_is_silent()
    {
        using var player = new Playtester(hasProxy: true);
        player.EnterAsGuest();
        player.Press<ChatButton>();
        var input = player.The<PublicSendMessageButton>().messageInput;
        player.Press(input.Owner);
        player.Type("Hello");

        player.Proxy.SetState(FaultyProxy.State.Cut);
        player.Wait(40, frameTime: 0.1);
        Assert.False(player.Sees(Terms.Screens.General_NoAnswerText));
        player.WaitUntil(() => !player.The<BusyScreenController>().window.IsVisible); // it comes and goes
        player.Press<PublicSendMessageButton>();
        AssertToldOnce();
        player.Press(EditKey.Enter);
        AssertToldOnce();
        Assert.Equal("Hello", input.Content);
        player.Press<ChatScreenCloseButton>();
        player.Press<VillageButton>();
        player.Press<ReferralsButton>(); // asks for several things
        AssertToldOnce();
        player.Press<ReferralsWindowCloseButton>();

        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() => EVGlobal.Instance.Get<ILocalHub>().Connected);
        player.Wait(20, frameTime: 0.1);
        EVGlobal.Events<VillagePanelEvents>().CloseVillagePanel!();
        player.Press<ChatButton>();
        player.Press<PublicSendMessageButton>();
        Assert.Equal("", input.Content);
        Assert.False(player.Sees(Terms.Screens.General_NoAnswerText));

        void AssertToldOnce()
        {
            Assert.True(player.Sees(Terms.Screens.General_NoAnswerText));
            player.Press(Terms.UI.GeneralDialogs_Ok);
            Assert.False(player.Sees(Terms.Screens.General_NoAnswerText));
        }
    }
}
