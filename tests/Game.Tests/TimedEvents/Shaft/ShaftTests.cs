namespace Tests;

/// <summary>The mine shaft as a player lives it, from the announcement to the refund.</summary>
public sealed class ShaftTests : IDisposable
{
    readonly Playtester player = new();

    public ShaftTests() => player.EnterAsGuest();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    static double Gems => Account.Balance.Premium;

    SceneObject RoomButton => player.The<ShaftEventButton>().Owner;

    [Theory, InlineData("en"), InlineData("de")]
    public void A_player_digs_in_two_shafts_in_one_run(string language)
    {
        player.Speak(language);
        Assert.False(RoomButton.IsShown);
        for (var shaft = 1; shaft <= 2; shaft++)
        {
            ComeToTheWall();
            BuyPickaxe(price: 20);
            BreakWall();
            Assert.Contains([Terms.UI.ShaftTitle1, Terms.UI.ShaftTitle2, Terms.UI.ShaftTitle3, Terms.UI.ShaftTitle4], player.Sees);

            EndRound();
            player.Press<ShaftEventDailyProfitOkButton>();
            player.Press<ShaftEventCloseHintWindowButton>();
            player.Press<ShaftEventCloseButton>();
            Assert.True(player.IsAtHome && RoomButton.IsShown);

            for (var round = 2; round < 6; round++) EndRound(); // the notices add up in one window
            player.Press<ShaftEventDailyProfitOkButton>();
            Assert.False(player.The<ShaftEventHintWindow>().Owner.IsShown); // nothing can be improved in the last round
            EndRound();
            Assert.False(RoomButton.IsShown);
            Collect();
        }
    }

    [Fact]
    public void An_unseen_profit_leads_underground_once()
    {
        Dig();
        player.Press<ShaftEventCloseButton>();
        EndRound();
        player.AfterRestart(() =>
        {
            player.WaitUntil(() => player.The<ShaftEventDailyProfitWindow>().Owner.IsShown);
            player.Wait(1);
            Assert.Equal(nameof(ShaftEventGameContext), player.The<GameContextSelector>().CurrentContextName);
            player.Press<ShaftEventDailyProfitOkButton>();
        });
        player.AfterRestart(() =>
        {
            player.ComeHome();
            player.Wait(3);
            Assert.False(player.The<ShaftEventDailyProfitWindow>().Owner.IsShown);
            player.Press<ShaftEventButton>();
            Assert.True(player.Sees(Terms.Screens.ShaftEvent_Title));
        });
    }

    [Fact]
    public void Advice_leads_to_a_better_pickaxe_before_the_shaft_was_ever_seen()
    {
        player.Do("give me 0 50 0");
        MoveTo("Round");
        player.AfterRestart(() =>
        {
            player.ComeHome();
            var gems = Gems;
            EVGlobal.Events<ShaftEventInterfaceEvents>().UpgradePickaxe!();
            player.Wait(1);
            player.Press(player.The<SpecialItemLevelPanel>().buyButton.Owner);
            player.Press(Terms.UI.GeneralDialogs_Yes);
            Assert.Equal((gems - 10, 2), (Gems, (double)Pickaxe.Level));
            player.Press<SpecialItemManipulationWindowCloseButton>();

            while (!player.Do("round me").StartsWith("Claim")) player.Wait(0.5);
            player.Wait(1);
            player.Press<ClaimShaftProfitButton>();
            player.Press(player.The<GeneralMessageDialog>().okButton.Owner);
            EVGlobal.Events<SpecialItemManipulationEvents>().OpenItemManipulationWindow!(Pickaxe);
            player.Wait(1);
            Assert.True(player.Sees(Terms.Screens.SpecialItemManipulationWindow_BrokenItemText));
            EVGlobal.Instance.Get<ILocalHub>().OnError("No soup today");
            Assert.False(player.The<SpecialItemLevelPanel>().buyButton.Button.Interactable);
        });
    }

    [Fact]
    public void A_logout_closes_the_windows_and_the_next_login_brings_them_back()
    {
        Dig();
        EndRound();
        Assert.True(player.The<ShaftEventDailyProfitWindow>().Owner.IsShown);
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
        player.Wait(2);
        Assert.False(player.The<ShaftEventDailyProfitWindow>().Owner.IsShown || player.The<ShaftEventHintWindow>().Owner.IsShown);

        EVGlobal.Events<AuthorizationEvents>().Reauthorize!();
        player.WaitUntil(() => player.The<ShaftEventDailyProfitWindow>().Owner.IsShown);
        player.Press<ShaftEventDailyProfitOkButton>();
        Assert.True(player.The<ShaftEventHintWindow>().Owner.IsShown);
    }

    [Fact]
    public void The_announcement_stays_away_for_the_rest_of_the_day()
    {
        var shaft = 0L;
        EVGlobal.Instance.Get<ILocalHub>().EvtOnShaftEventTimerSet += (eventId, _) => shaft = eventId;
        player.Press<ChatButton>();
        MoveTo("Announced");
        Assert.False(player.The<ShaftEventPreNotificationWindow>().Owner.IsShown);
        player.Press<ChatScreenCloseButton>();
        player.Press<BanStatusToggle>();
        player.Press<ShaftEventPreNotificationWindowCloseButton>();
        player.AfterRestart(() => Assert.Equal((false, true), (IsAnnounced(shaft), IsAnnounced(shaft + 1))));
        player.AfterRestart(() => Assert.Equal((true, true), (IsAnnounced(shaft), IsAnnounced(shaft))), secondsLater: 24 * 3600);

        bool IsAnnounced(long eventId)
        {
            player.ComeHome();
            EVGlobal.Events<ShaftEventInterfaceEvents>().OpenShaftEventPreNotificationWindow!(eventId, 600);
            player.Wait(0.5);
            return player.The<ShaftEventPreNotificationWindow>().Owner.IsShown;
        }
    }

    [Fact]
    public void The_announcement_waits_until_a_new_level_has_been_celebrated()
    {
        player.Do("level me 2");
        MoveTo("Announced");
        Assert.False(player.The<ShaftEventPreNotificationWindow>().Owner.IsShown);
        player.CloseLevelUpWindows();
        Assert.True(player.The<ShaftEventPreNotificationWindow>().Owner.IsShown);
        MoveTo("Invited");
        Assert.False(player.The<ShaftEventPreNotificationWindow>().Owner.IsShown);
    }

    [Fact]
    public void A_shaft_that_closes_takes_its_wall_and_all_messages_with_it()
    {
        ComeToTheWall();
        BuyPickaxe(price: 20);
        for (var round = 1; round <= 6; round++) EndRound(); // the keeper and a notice of profit stand in front of the wall
        Assert.False(player.The<ShaftEventMessageDialog>().Owner.IsShown || player.The<ShaftEventDailyProfitWindow>().Owner.IsShown);
        Assert.False(player.The<ShaftEventWallTapGameController>().integralWall.IsShown);
        Collect();

        Dig();
        for (var round = 1; round <= 6; round++) EndRound();
        Assert.False(player.Sees(Terms.Screens.ShaftEvent_Title)); // its numbers are of the past
    }

    [Fact]
    public void A_friend_from_before_the_shaft_counts_as_soon_as_he_digs_too()
    {
        var friend = player.ConnectAnother();
        var friendId = player.Ask(friend.WhoAmI());
        Assert.True(player.Ask(friend.SetReferralParent(Account.ReferralId)));
        var logout = friend.Logout(); // leaves the console's "me" to the player
        player.WaitUntil(() => logout.IsCompleted);
        Dig();
        Assert.Equal((false, "2/3"), Crew());

        player.Do($"phase {friendId} SHAFT Round");
        player.WaitUntil(() => Crew() == (true, "3/5"));

        (bool HasFriend, string Count) Crew() => (
            player.The<ShaftReferralsScrollView>().EntityList.Any(digger => digger.UserId == friendId && digger.HasSpecialItem),
            $"{player.The<ShaftReferralsPanel>().referralsCountText.Content}");
    }

    [Fact]
    public void A_player_without_gems_can_leave_the_wall()
    {
        ComeToTheWall();
        Assert.True(player.Sees(Terms.UI.ShaftEventMessage_Message4));
        player.Press<ShaftInvitationWindowCloseButton>();
        player.Press<ShaftEventMessageNoButtonsButton>(); // has no effect on a question
        player.Press(Terms.UI.ShaftEventMessage_Exit);
        player.Wait(1);
        Assert.True(player.IsAtHome && RoomButton.IsShown);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_notice_leads_away_from_the_wall_with_nothing_of_it_left(bool isAsked)
    {
        Assert.True(player.Ask(EVGlobal.Instance.Get<ILocalHub>().BrewPotion(1, [3])));
        ComeToTheWall();
        if (isAsked) player.Press<ShaftInvitationWindowCloseButton>();
        var potion = player.The<CauldronDropField>().BrewedPotions[1].Id;
        var data = new Dictionary<string, string> { ["lk"] = nameof(PushNotificationLocalization.PushBrewedPotion_LK), ["id"] = $"{potion}" };
        EVGlobal.Instance.Get<MessagingService>().Press(new("", data));
        player.Wait(2);
        Assert.True(player.The<MinigameCloseButton>().Owner.IsInFront);
    }

    public void Dispose() => player.Dispose();

    static Item Pickaxe => Account.LoungeItems.Single(item => item.Special);

    void MoveTo(string phase)
    {
        player.Do($"phase me SHAFT {phase}");
        player.Wait(1);
    }

    void EndRound()
    {
        player.Do("round me");
        player.Wait(1);
    }

    void Dig()
    {
        ComeToTheWall();
        BuyPickaxe(price: 20);
        BreakWall();
    }

    /// <summary>Knocks until the pickaxes are offered.</summary>
    void ComeToTheWall()
    {
        MoveTo("Invited");
        if (player.The<ShaftEventPreNotificationWindow>().Owner.IsShown) player.Press<ShaftEventPreNotificationWindowCloseButton>();
        player.Press(RoomButton);
        player.Wait(1);
        player.Press(Terms.UI.ShaftEventMessage_OK1);
        player.Press<ShaftEventMessageNoButtonsButton>();
        Knock(4);
        player.Press(Terms.UI.ShaftEventMessage_OK2);
    }

    void BuyPickaxe(double price)
    {
        player.Do("give me 0 50 0");
        player.Wait(0.5);
        var gems = Gems;
        player.Press<SpecialItemPurchaseButton>(); // the cheapest is chosen
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(gems - price, Gems);
        player.Press(Terms.UI.ShaftEventMessage_OK1);
        player.Press<ShaftEventMessageNoButtonsButton>();
    }

    void BreakWall()
    {
        Knock(8);
        player.WaitUntil(() => player.Sees(Terms.Screens.ShaftEvent_Title));
        player.Wait(1);
    }

    void Knock(int times)
    {
        for (; times > 0; times--)
        {
            EVGlobal.Events<WallTapperEvents>().WallTapped!(default);
            player.Wait(0.3);
        }
    }

    /// <summary>Collects the profit of a closed shaft, then the refund.</summary>
    void Collect()
    {
        var (gems, coins) = (Gems, Account.Balance.Ingame);
        player.Press<ClaimShaftProfitButton>();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.True(Gems > gems);
        if (!player.IsAtHome) player.Press<ShaftEventCloseButton>();
        player.WaitUntil(() => player.The<ClaimShaftEventCashbackButton>().Owner.IsShown);
        player.Wait(0.5);
        player.PressesTwice = true; // and yet every part of the refund is seen
        player.Press<ClaimShaftEventCashbackButton>();
        Assert.True(player.Sees(Terms.Screens.ShaftEventCashbackWindow_CoinsTitle));
        Assert.Equal(coins + 300, Account.Balance.Ingame);
        player.Press<OkShaftEventCashbackButton>();
        Assert.True(player.Sees(Terms.Screens.ShaftEventCashbackWindow_MaterialsTitle));
        player.Press(EditKey.Enter);
        Assert.False(player.The<ShaftEventCashbackWindow>().Owner.IsShown);
        player.PressesTwice = false;
    }
}
