/*
 * Brews potions or starts battles while the player is away, then presses the resulting card and
 * checks where the game ends up. GoAway switches between away and present, and BrewWhile combines
 * it with a brew and enough time to finish. Field numbers serve as levels: BrewedPotions[1]
 * belongs to field 1, and GameField.gameLevel tells which field is open. PressNotice skips the
 * card and hands its data straight to MessagingService.
 */
namespace Tests;

/// <summary>Messages that arrive while the player is away.</summary>
public sealed class NoticeTests : IDisposable
{
    static readonly Term Ready = new("PushNotification/PushBrewedPotion_LK");

    readonly Playtester player = new();

    public NoticeTests() => player.EnterAsGuest();

    [Fact]
    public void A_ready_potion_becomes_a_card_that_leads_to_it_once()
    {
        BrewWhile(away: false);
        Assert.False(player.Sees(Ready));
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        // Field 1 is emptied first, because BrewWhile brews there again and asserts that the brew
        // is accepted.
        player.Ask(hub.SellBrewedPotion(player.The<CauldronDropField>().BrewedPotions[1].Id));
        BrewWhile(away: true);
        Assert.True(player.Sees(Ready));

        player.GoAway(false);
        player.Wait(5);
        Assert.True(player.IsAtHome); // only a press leads to the field
        player.Press(Ready);
        player.Wait(2);
        Assert.Equal(nameof(GatherWeedsGameContext), player.The<GameContextSelector>().CurrentContextName);
        Assert.False(player.Sees(Ready));
    }

    [Fact]
    public void A_card_leads_through_whatever_is_open_but_messages_are_still_to_be_read()
    {
        // Leaves the player away, so the tests that use it call GoAway(false) before they go on.
        BrewWhile(away: true);
        player.GoAway(false);
        // Three things lie over the home screen before the press: the shop, a message and a
        // question whose yes would fail the test.
        player.Press<PremiumBalanceButton>();
        var ui = EVGlobal.Events<GlobalUIEvents>();
        ui.ShowMessage("Soup!");
        ui.Ask("More soup?", () => Assert.Fail("Nobody said yes"));
        player.Wait(0.5);

        player.Press(Ready);
        Assert.Equal(1, player.The<GameField>().gameLevel);
        // The field is already open beneath, yet the message waits for its Ok.
        Assert.True(player.Sees("Soup!"));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        // With the message gone the field's close button is in front, so neither the shop nor the
        // question is left above it.
        Assert.True(player.The<MinigameCloseButton>().Owner.IsInFront);
    }

    [Fact]
    public void Cards_lead_to_their_potions_from_any_screen()
    {
        player.ReachLevel(8);
        BrewInTwoFields();
        var potions = player.The<CauldronDropField>().BrewedPotions;
        var screens = EVGlobal.Events<GameContextEvents>();
        (string, long)[] places =
        [
            (nameof(WorldmapGameContext), 0), (nameof(GatherWeedsGameContext), 2), (nameof(GatherWeedsGameContext), 1),
            (nameof(ChatScreenGameContext), 0), (nameof(MonsterHuntGameContext), 1), (nameof(ExploreAccountGameContext), 1),
            (nameof(WorldTreeGameContext), 0), (nameof(SchoolGameContext), 0), (nameof(CollectWoodGameContext), 2), (nameof(ShaftEventGameContext), 0)
        ];
        // Each round starts at home, opens one screen, and expects the potion's field. The list
        // includes field 2 and field 1 itself, so the press must also work from another field and
        // from the one it leads to.
        foreach (var (screen, argument) in places)
        {
            screens.ActivateGameContext!(screen, argument);
            player.Wait(1);
            PressNotice(potions[1].Id);
            AssertAt(1);
            screens.ActivateGameContext!(nameof(HomeRoomGameContext), 0);
            player.Wait(1);
        }

        screens.ActivateGameContext!(nameof(WorldmapGameContext), 0);
        // A tenth of a second is less than the full second the rounds above allow for a change of
        // screen, so the press falls into the change.
        player.Wait(0.1); // on the way there
        PressNotice(potions[1].Id);
        player.Wait(0.1);
        PressNotice(potions[2].Id); // the last press counts
        AssertAt(2);

        void AssertAt(int level)
        {
            player.Wait(2);
            Assert.Equal(level, player.The<GameField>().gameLevel);
        }
    }

    [Fact]
    public void A_card_pressed_during_a_puppet_play_leads_on_behind_it()
    {
        BrewWhile(away: true);
        player.GoAway(false);
        EVGlobal.Instance.Get<ISManager>().ShowRewardedVideo(AdActionType.RefreshMissions);
        player.Wait(1);
        player.Press(Ready);
        // The press does not bring up the text about leaving; the play runs on to its finished
        // text, and the field shows only after the theatre is left.
        Assert.False(player.Sees(Terms.Screens.RewardedVideo_LeaveText));
        player.Wait(10, frameTime: 0.1);
        Assert.True(player.Sees(Terms.Screens.RewardedVideo_FinishedText));
        player.Press<LeaveTheatreButton>();
        Assert.Equal(1, player.The<GameField>().gameLevel);
        Assert.True(player.The<MinigameCloseButton>().Owner.IsInFront);
    }

    [Fact]
    public void A_card_of_a_potion_that_was_sold_leads_nowhere_also_later()
    {
        BrewWhile(away: true);
        player.GoAway(false);
        // The card outlives its potion: it is still there to be pressed after the sale.
        player.Ask(EVGlobal.Instance.Get<ILocalHub>().SellBrewedPotion(player.The<CauldronDropField>().BrewedPotions[1].Id));
        player.Press(Ready);
        // A new potion ripens in the same field. The old card carries the sold potion's id, so the
        // game must stay at home even now.
        BrewWhile(away: false);
        Assert.True(player.IsAtHome);
    }

    [Fact]
    public void Each_of_two_cards_leads_to_its_own_potion()
    {
        // Raised on the server before BrewInTwoFields, which asserts that the brew in field 2 is
        // accepted too.
        player.Change(world => world.Players[0].Data.Level = 2);
        player.GoAway(true);
        BrewInTwoFields();
        player.Wait(400, frameTime: 1);
        player.GoAway(false);
        // Both cards bear the same text. The first press leads to field 1 and uses up its card, so
        // the second press finds the one for field 2.
        foreach (var level in (byte[])[1, 2])
        {
            player.Press(Ready);
            player.Wait(1);
            Assert.Equal(level, player.The<GameField>().gameLevel);
        }
    }

    [Fact]
    public void A_monster_that_is_about_to_escape_calls_its_owner_back()
    {
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        var monster = EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters[0];
        player.GoAway(true);
        player.Ask(hub.StartMonsterBattle(monster.Id));
        // Stops 20 seconds before the battle ends, for example after 280 of 300 seconds, so the
        // monster is nearly gone but not yet lost.
        player.Wait(monster.BattleDurationSeconds - 20, frameTime: 1);
        player.GoAway(false);
        // The hunt screen is already open with another argument, so the card has to lead on within
        // the same kind of screen.
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(MonsterHuntGameContext), 2);
        player.Press(new Term("PushNotification/PushMonsterAlmostGone_LK"));
        player.Wait(1);
        Assert.True(player.Sees(Terms.Screens.MonsterHunt_StopBattleButton));
    }

    [Fact]
    public void Who_leaves_the_game_open_for_a_day_is_called_back()
    {
        player.GoAway(true);
        // Moves the player's creation back by a day instead of waiting one.
        player.Change(world => world.Players[0].CreatedAt -= TimeSpan.FromDays(1));
        player.Wait(2);
        player.GoAway(false);
        // Leaves home first, as otherwise IsAtHome at the end would hold without the card doing
        // anything.
        player.Press<WorldMapButton>();
        player.Press(new Term("PushNotification/PushReturnToGame1Day_LK"));
        player.Wait(1);
        Assert.True(player.IsAtHome);
    }

    [Fact]
    public void Whoever_wants_no_messages_gets_none()
    {
        player.Press<SettingsWindowButton>();
        player.Press(Terms.Screens.SettingsWindow_GeneralTab);
        player.Press(player.The<GeneralSettingsPanel>().pushNotificationsToggle.Owner);
        player.Press<SettingsWindowCloseButton>();
        // The same steps produce a card in the first test, so its absence here comes from the
        // toggle.
        BrewWhile(away: true);
        Assert.False(player.Sees(Ready));
    }

    /// <summary>
    /// The data holds the text's key under "lk" and the potion's id under "id"; the id alone
    /// decides which field opens.
    /// </summary>
    static void PressNotice(long potionId)
    {
        var data = new Dictionary<string, string> { ["lk"] = nameof(PushNotificationLocalization.PushBrewedPotion_LK), ["id"] = $"{potionId}" };
        EVGlobal.Instance.Get<MessagingService>().Press(new("", data));
    }

    void BrewInTwoFields()
    {
        foreach (byte level in (byte[])[1, 2]) Assert.True(player.Ask(EVGlobal.Instance.Get<ILocalHub>().BrewPotion(level, [3])));
    }

    void BrewWhile(bool away)
    {
        player.GoAway(away);
        // Without this check a refused brew would let the tests that expect no card pass for the
        // wrong reason.
        Assert.True(player.Ask(EVGlobal.Instance.Get<ILocalHub>().BrewPotion(1, [3])));
        player.Wait(200, frameTime: 1);
    }

    public void Dispose() => player.Dispose();
}
