/*
 * Plays the dragon's party through a Playtester, from the refusal below level 2 to tickets,
 * points, shares, rating lists and the way to the shop. The constructor enters as a guest, and
 * each test then calls Invite before it needs the party. Steps go in by presses, by typed commands
 * such as "activity me 24", by raised events or by direct changes to the world; results are read
 * from the scene and the account. xUnit makes a new instance for each test, so no player is
 * shared.
 */
namespace Tests;

/// <summary>The dragon's party as players meet it: tickets, points, shares and the lists.</summary>
public sealed class DragonRewardTests : IDisposable
{
    readonly Playtester player = new();

    public DragonRewardTests() => player.EnterAsGuest();

    /// <summary>
    /// Looks the account up at every use, so an amount to compare with must be stored before the
    /// step that changes it.
    /// </summary>
    static MultiCurrency Balance => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance;

    string Screen => player.The<GameContextSelector>().CurrentContextName;

    [Fact]
    public void A_ticket_and_points_bring_gems()
    {
        Assert.False(player.The<PrizeFundButton>().Owner.IsShown); // no party before level 2
        // The button is hidden, so the event is raised directly. The answer is a dialog, and after
        // OK the player is still at home.
        EVGlobal.Events<DragonRewardEvents>().OpenDragonReward?.Invoke();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.True(player.IsAtHome);

        Invite();
        Assert.True(player.The<TicketNotifier>().Owner.IsShown);
        player.Press<PrizeFundButton>();
        Assert.Equal((nameof(DragonRewardGameContext), true), (Screen, player.Sees(Terms.Screens.DragonReward_Points0Text)));
        player.Press<BuyPrizePartyTicketButton>();
        Assert.True(player.Sees(Terms.UI.PrizeFundWindow_GetPrizePartyTicketMessage));
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        // Owning a ticket swaps the buy button for the text.
        Assert.Equal((false, true), (player.The<BuyPrizePartyTicketButton>().Owner.IsShown, player.Sees(Terms.Screens.DragonReward_HasTicketText)));

        player.Do("activity me 24");
        player.Wait(1);
        Assert.Equal("24", player.The<ActivityRatingInterpretation>().place1Activity.Content.ToString());
        // Assert.Single also fails when the gain was logged twice.
        Assert.Equal(24, Assert.Single(player.The<ActivityLogScrollView>().EntityList).ActivityGain);

        // Taken before the party is settled, because the share is measured from here. The buy
        // button comes back at the end, as the ticket has been used.
        var gems = Balance.Premium;
        player.Do("party me");
        player.Wait(1);
        Assert.True(player.The<DragonRewardNotificationWindow>().Owner.IsShown);
        player.Press<PrizeShareGetButton>();
        Assert.Equal((gems + 2, true), (Balance.Premium, player.The<BuyPrizePartyTicketButton>().Owner.IsShown));
    }

    [Fact]
    public void The_place_is_explained_and_the_lists_lead_to_the_neighbours()
    {
        Invite();
        player.Wait(1200, frameTime: 1);
        player.Do("activity me 1");
        player.Press<PrizeFundButton>();
        var pad = player.The<ActivityRatingInterpretation>();
        Assert.True(pad.regularPad.IsShown);
        // With 1 point of one's own, a rival with 10 gives a gap of 9; the rival's line must then
        // read 9 + 1 = 10, one place higher.
        var (place, gap) = (int.Parse($"{pad.regularRating0.Content}"), int.Parse($"{pad.regularActivityDelta.Content}"));
        Assert.Equal(($"{place - 1}", $"{gap + 1}"), ($"{pad.regularRating1.Content}", $"{pad.regularActivity1.Content}"));
        // The arrow grows with the player's part of the rival's points: for a gap of 9 it is 80 +
        // 360 / 10 = 116 wide.
        Assert.Equal(80 + 360f / (gap + 1), pad.regularRangeArrow.Transform.SizeDelta.X, 0.01f);
        // Closes the gap exactly: 1 + gap equals the rival's points as read above.
        player.Do($"activity me {gap}");
        player.Wait(1);
        Assert.True(pad.points1Pad.IsShown);

        player.Press<DragonRewardRatingButton>();
        player.Press(Terms.Screens.DragonRewardRating_NextPartyTab);
        player.Press<CloseDragonRewardRatingButton>();
        // Opened again without choosing a tab, the window must still stand on the one chosen
        // before it was closed.
        player.Press<DragonRewardRatingButton>();
        var next = player.The<DragonRewardRatingNextPanel>();
        Assert.True(next.Owner.IsShown);
        // The player's own row offers no visit, unlike the row of another player below.
        player.Press(next.myActivityRatingEntry.Owner);
        Assert.False(player.Sees(Terms.UI.ExploreAccount_ViewRoomMessage));
        player.Press(Terms.Screens.DragonRewardRating_LastPartyTab);
        // Index 9 is the tenth row, so the last party must list at least ten players.
        player.Press(player.The<DragonRewardRatingLastPanel>().topListItemEntries[9].Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(nameof(ExploreAccountGameContext), Screen);
    }

    [Fact]
    public void A_share_that_nobody_collects_is_shown_after_the_next_login()
    {
        Invite();
        player.Change(world => world.Players[0].PartyTickets = 1);
        // Two parties pass without a share being collected, one with 24 points and one with none.
        // After the login a single window holds 2 gems and 40 coins for both.
        foreach (var points in (int[])[24, 0])
        {
            EVGlobal.Events<DragonRewardEvents>().BuyPrizePartyTicket!();
            player.Wait(1);
            player.Press(Terms.UI.GeneralDialogs_Yes);
            player.Press(Terms.UI.GeneralDialogs_Ok);
            player.Do($"activity me {points}");
            player.Do("party me");
            player.Wait(1);
        }
        var window = player.The<DragonRewardNotificationWindow>();
        Assert.True(window.Owner.IsShown);
        // Logging out with the window open must hide it, although the share is still owed.
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
        player.Wait(4);
        Assert.Equal((false, false), (window.Owner.IsShown, player.The<TicketNotifier>().Owner.Active));

        // There is no restart here, so the window found before the logout is the same object and
        // can be checked again.
        player.EnterAsGuest();
        Assert.True(window.Owner.IsShown);
        Assert.True(player.Sees("{gem} 2") && player.Sees("{coin} 40"));
        var before = Balance;
        player.Press<PrizeShareGetButton>();
        Assert.Equal((2, 40), (Balance.Premium - before.Premium, Balance.Ingame - before.Ingame));
    }

    [Fact]
    public void Whoever_cannot_pay_for_a_ticket_gets_none_and_is_led_to_the_shop()
    {
        Invite();
        player.Press<PrizeFundButton>();
        player.Change(world =>
        {
            // The free ticket is put out of reach and the balance emptied; with either left, the
            // purchase could succeed.
            world.Players[0].Party.NextFreeTicketAt = DateTimeOffset.MaxValue;
            world.Players[0].Data.Balance = new();
        });
        player.Press<BuyPrizePartyTicketButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.True(player.The<PremiumShopWindow>().Owner.IsShown);
    }

    [Fact]
    public void Whoever_has_read_about_the_heap_is_not_taken_to_read_on_elsewhere()
    {
        // Created before the title is pressed, so that one object sees both the reading and the
        // closing.
        var check = new PrizeFundWindowContextCheck();
        Invite();
        player.Press<PrizeFundButton>();
        player.Press(Terms.Screens.DragonReward_FundPadTitle);
        Assert.True(check.ContextActive);
        player.Press<DragonRewardCloseButton>();
        Assert.False(check.ContextActive);
    }

    public void Dispose() => player.Dispose();

    /// <summary>Brings the player to level 2, where the parties begin.</summary>
    void Invite()
    {
        // The level comes before the phase, as parties need level 2. The wait lets the level-up
        // windows open, and they are closed last so that they do not stand in the way.
        player.Do("level me 2");
        player.Do("phase me PARTY Day");
        player.Wait(1);
        player.CloseLevelUpWindows();
    }
}
