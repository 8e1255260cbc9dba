namespace Tests;

/// <summary>The tutorial when something goes wrong: damaged files, a lost connection, a logout or the mine shaft in between.</summary>
public sealed class TutorialStateTests : IDisposable
{
    const string PhaseKey = "UserTutorialPhase";

    readonly Playtester player = new(hasProxy: true, playsTutorial: true);
    readonly TutorialRobot robot;

    public TutorialStateTests()
    {
        robot = new(player);
        player.EnterAsGuest();
    }

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;
    static Preferences Preferences => EVGlobal.Instance.Get<Preferences>();

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_damaged_account_or_phase_starts_the_steps_afresh()
    {
        AfterRestartAt(10, () => Preferences.SetString("InternalAccountData", "{"), () => Assert.Equal(1, robot.WaitForMessage()));
        AfterRestartAt(10, () => Preferences.SetString(PhaseKey, "ten"), () => Assert.Equal(1, robot.WaitForMessage()));
    }

    /// <summary>Escape, which closes windows for the message, would skip what the tutorial says.</summary>
    [Fact]
    public void A_message_for_another_player_of_the_device_does_not_disturb_the_steps()
    {
        var phase = robot.WaitForMessage();
        var data = new Dictionary<string, string> { ["lk"] = nameof(PushNotificationLocalization.PushBrewedPotion_LK), ["id"] = "5" };
        EVGlobal.Instance.Get<MessagingService>().Press(new("", data));
        player.Wait(3);
        Assert.Equal(phase, robot.WaitForMessage());
    }

    [Fact]
    public void An_unknown_phase_ends_the_steps() => AfterRestartAt(99, () => { }, () =>
    {
        Assert.Equal(0, robot.WaitForMessage());
        Assert.True(player.IsAtHome && Account.Balance.Ingame == 40);
    });

    [Fact]
    public void Who_ends_the_steps_without_a_connection_is_told_and_need_not_repeat_them()
    {
        player.Proxy.SetState(FaultyProxy.State.Cut);
        player.Wait(1);
        player.Press(Terms.Screens.TutorialDialog_SkipAllButton);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.Screens.General_NoAnswerText));
        player.Wait(20);

        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() =>
        {
            Assert.Equal(0, robot.Phase);
            return robot.IsOver;
        });
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Wait(20);
        Assert.True(player.IsAtHome && Account.Balance.Ingame == 40);
    }

    [Fact]
    public void A_logout_leaves_nothing_behind_for_the_next_player()
    {
        AfterRestartAt(5, () => { }, () =>
        {
            robot.WaitForMessage();
            player.DragTo(player.The<CauldronDropField>().Owner, player.The<GameField>().Cells[0].WeedInstance!.Owner);
            player.Press<BrewButton>();
            EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
            player.Wait(2);
            Assert.Equal(0, robot.Phase);

            player.Press<SwitchToRegistrationButton>();
            player.Fill("Fennel", "fennel@example.org", "nettle soup 1", "nettle soup 1");
            player.Press(EditKey.Enter);
            Assert.Equal(1, robot.WaitForMessage());
            player.Press(Terms.Screens.TutorialDialog_SkipAllButton);
            player.Press(Terms.UI.GeneralDialogs_Yes);
            player.WaitUntil(() => robot.IsOver);
            player.Wait(8);
            player.Press(Terms.UI.GeneralDialogs_Ok); // the e-mail address has to be confirmed
            Assert.Equal(("Fennel", 40), (Account.Name, Account.Balance.Ingame));
            Assert.Empty(player.The<CauldronDropField>().BrewedPotions);
            player.Press<ShopWindowButton>();
            Assert.Contains(player.All<ShopItemButton>(), offer => offer.Owner.IsShown && offer.trackableItem.Class != 10);
        });
    }

    [Fact]
    public void Who_returns_from_the_mine_shaft_takes_the_steps_then()
    {
        player.Change(world => world.Players[0].Data.ShaftEventActive = true);
        player.AfterRestart(() =>
        {
            player.WaitUntil(() => player.The<ShaftEventCloseButton>().Owner.IsShown);
            player.Wait(2);
            player.Press<ShaftEventCloseButton>();
            player.Press(Terms.UI.ShaftEventMessage_Sure);
            player.Press<ShaftEventReturnMessageCloseButton>();
            Assert.Equal(1, robot.WaitForMessage());
            player.Change(world => world.Players[0].Data.ShaftEventActive = false);
            robot.PlayToTheEnd();
            Assert.True(player.IsAtHome && Account.Balance.Ingame == 40);
        });
    }

    void AfterRestartAt(int phase, Action damage, Action steps)
    {
        robot.WaitForMessage();
        Preferences.SetInt(PhaseKey, phase);
        damage();
        player.AfterRestart(steps);
    }
}
