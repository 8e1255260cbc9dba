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
    public void A_card_closes_whatever_is_open_before_it_leads_away()
    {
        BrewWhile(away: true);
        player.GoAway(false);
        player.Do("level me 2");
        player.Wait(1);
        var ui = EVGlobal.Events<GlobalUIEvents>();
        ui.ShowMessage("Soup!");
        ui.Ask("More soup?", () => Assert.Fail("Nobody said yes"));
        player.Wait(0.5);

        player.Press(Ready);
        player.Wait(3);
        Assert.Equal(nameof(GatherWeedsGameContext), player.The<GameContextSelector>().CurrentContextName);
        Assert.True(player.The<MinigameCloseButton>().Owner.IsInFront);
    }

    [Fact]
    public void Each_of_two_cards_leads_to_its_own_potion()
    {
        player.Change(world => world.Players[0].Data.Level = 2);
        player.GoAway(true);
        foreach (byte level in (byte[])[1, 2]) Assert.True(player.Ask(EVGlobal.Instance.Get<ILocalHub>().BrewPotion(level, [3])));
        player.Wait(400, frameTime: 1);
        player.GoAway(false);
        foreach (var level in (byte[])[1, 2])
        {
            player.Press(Ready);
            player.Wait(2);
            Assert.Equal(level, player.The<GameField>().gameLevel);
            player.Press<MinigameCloseButton>();
            player.Wait(1);
        }
    }

    [Fact]
    public void A_monster_that_is_about_to_escape_calls_its_owner_back()
    {
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        var monster = EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters[0];
        player.GoAway(true);
        player.Ask(hub.StartMonsterBattle(monster.Id));
        player.Wait(monster.BattleDurationSeconds - 20, frameTime: 1);
        player.GoAway(false);
        player.Press(new Term("PushNotification/PushMonsterAlmostGone_LK"));
        player.Wait(2);
        Assert.Equal(nameof(MonsterHuntGameContext), player.The<GameContextSelector>().CurrentContextName);
    }

    [Fact]
    public void Who_leaves_the_game_open_for_a_day_is_called_back()
    {
        player.GoAway(true);
        player.Change(world => world.Players[0].CreatedAt -= TimeSpan.FromDays(1));
        player.Wait(2);
        Assert.True(player.Sees(new Term("PushNotification/PushReturnToGame1Day_LK")));
    }

    [Fact]
    public void Whoever_wants_no_messages_gets_none()
    {
        player.Press<SettingsWindowButton>();
        player.Press(Terms.Screens.SettingsWindow_GeneralTab);
        player.Press(player.The<GeneralSettingsPanel>().pushNotificationsToggle.Owner);
        player.Press<SettingsWindowCloseButton>();
        BrewWhile(away: true);
        Assert.False(player.Sees(Ready));
    }

    void BrewWhile(bool away)
    {
        player.GoAway(away);
        Assert.True(player.Ask(EVGlobal.Instance.Get<ILocalHub>().BrewPotion(1, [3])));
        player.Wait(200, frameTime: 1);
    }

    public void Dispose() => player.Dispose();
}
