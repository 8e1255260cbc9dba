/*
 * Follows the timed season through many restarts, each a visit after hours or weeks away. A visit
 * subscribes to the season's events, logs in, lets quiet minutes pass, closes windows and then
 * runs the test's own steps. The list of phases grows over all visits and steers what a visit
 * does, while the list of opened windows begins anew each time.
 */
namespace Tests;

/// <summary>Weeks of short visits, in which the timed events come and go.</summary>
public sealed class SeasonRobotTests : IDisposable
{
    const int Day = 24 * 3600, VisitsADay = 4;
    const byte StrongestMonster = 6;

    readonly Playtester player = new() { PopUps = [Terms.UI.KeeperPresenter_KeeperGone, Terms.UI.KeeperPresenter_KeeperBack] };

    /// <summary>The season's phases in the order in which they began, over all visits.</summary>
    readonly List<SeasonedEventPhase> phases = [];

    /// <summary>The windows that have opened by themselves during this visit.</summary>
    readonly List<string> openedWindows = [];

    public SeasonRobotTests()
    {
        player.EnterAsGuest();
        player.Do($"level me {StrongestMonster}");
        player.Wait(2);
    }

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    [Fact]
    public void Four_visits_a_day_meet_every_phase_twice_and_earn_an_icy_thing()
    {
        // The index is safe, because it is read only after two passive phases have been counted.
        // The loop goes on until the second season has ended as well.
        for (var visit = 0; phases.Count(phase => phase == SeasonedEventPhase.Passive) < 2 || phases[^1] != SeasonedEventPhase.None; visit++)
        {
            // Stops a season that never comes round: 40 days of 4 visits allow 160, each 86,400 /
            // 4 = 21,600 seconds apart.
            Assert.InRange(visit, 0, 40 * VisitsADay);
            Visit(after: Day / VisitsADay, () =>
            {
                // A win adds 6, so from nothing ten visits in the active phase reach the 60 asked
                // for below.
                if (phases is [.., SeasonedEventPhase.Active]) Win();
                if (phases is [.., SeasonedEventPhase.Passive] && Account.Balance.Festive >= 60) BuyLastIcyThing();
            });
        }
        SeasonedEventPhase[] run = [SeasonedEventPhase.Announce, SeasonedEventPhase.Active, SeasonedEventPhase.Passive, SeasonedEventPhase.None];
        Assert.Equal([.. run, .. run], phases);
        Assert.Contains(Account.StoreroomItems, item => item.Type == ItemType.Seasoned);
        Assert.Equal(0, Account.Balance.Festive);
    }

    [Fact]
    public void Two_weeks_away_bring_at_most_one_window()
    {
        player.Do("phase me WINTER Passive");
        player.Do("festive me 10 0");
        // The first return finds the season over and shows one window. The second must show none,
        // which proves that the news isn't repeated.
        Visit(after: 14 * Day, () => Assert.Equal([nameof(SeasonedManagerEvents.OpenSeasonedFinishedWindow)], openedWindows));
        Visit(after: 14 * Day, () => Assert.Empty(openedWindows));
    }

    public void Dispose() => player.Dispose();

    /// <summary>Comes back after this many seconds and stays for some minutes, because events begin their phases only in quiet moments.</summary>
    void Visit(double after, Action play) => player.AfterRestart(secondsLater: after, steps: () =>
    {
        // Must come before the login, or windows and phases that begin while entering would be
        // missed.
        Listen();
        player.EnterAsGuest();
        player.Wait(240, frameTime: 10);
        CloseWindows();
        play();
    });

    void Listen()
    {
        openedWindows.Clear();
        var season = EVGlobal.Events<SeasonedManagerEvents>();
        season.SeasonedEventPhaseStarted += (_, phase, _, _) => Begin(phase);
        season.OpenSeasonedFinishedWindow += () =>
        {
            openedWindows.Add(nameof(season.OpenSeasonedFinishedWindow));
            // This window reports the end of the season, so it counts as the phase None. Should
            // the phase event report the same, Begin drops the repetition.
            Begin(SeasonedEventPhase.None);
        };
        season.OpenXMASWindow += () => openedWindows.Add(nameof(season.OpenXMASWindow));

        void Begin(SeasonedEventPhase phase)
        {
            // Adds only changes: Active, Active, Passive becomes Active, Passive. The first test
            // keeps the index from an empty list.
            if (phases is [] || phases[^1] != phase) phases.Add(phase);
        }
    }

    void CloseWindows()
    {
        // Several level windows can follow each other, hence the loop below.
        if (player.The<SeasonedFinishedWindow>().Owner.IsShown) player.Press<SeasonedFinishedWindowOkButton>();
        while (player.The<LevelCongratulationWindow>().Owner.IsShown) player.CloseLevelUpWindows();
    }

    /// <summary>Sends the strongest monster home, which has but one hit point left.</summary>
    void Win()
    {
        var moons = Account.Balance.Festive;
        Enter<MonsterHuntGameContext>(StrongestMonster);
        player.Press<StartBattleButton>();
        // Has to follow the start of the battle, since it changes the last monster in the server's
        // list.
        player.Change(world => world.Players[0].Monsters[^1].Monster.CurrentHP = 1);
        player.Wait(0.1); // restores the game's synchronization context
        player.PressOnce(player.The<AttackEntry>().Owner);
        // The reward equals the monster's number, so a balance of 12 must become 18.
        player.WaitUntil(() => Account.Balance.Festive == moons + StrongestMonster);
        player.Wait(2);
        player.Press(EditKey.Escape); // closes the victory's window, which is another one for a team's monster
        CloseWindows();
        Enter<HomeRoomGameContext>();
    }

    void BuyLastIcyThing()
    {
        player.Press<SeasonedEventButton>();
        player.Press<SeasonedShopButton>();
        // Takes the last entry on offer, so the order of the shop's list decides what is bought.
        player.Press(player.The<SeasonedItemPanelScrollView>().entityButtonList[^1].Owner);
        player.Press<SeasonedItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press<ShopWindowCloseButton>();
    }

    void Enter<T>(long argument = 0) where T : GameContext
    {
        // Raises the game's own event instead of pressing a way there. Something must have
        // subscribed already, or the delegate is null, so this works only in a running game.
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(typeof(T).Name, argument);
        player.Wait(2);
    }
}
