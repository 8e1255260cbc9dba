/*
 * Plays a guest over simulated weeks and checks that two timed events run through their phases in
 * order. Each call of Visit restarts the game a number of seconds later, subscribes with Listen,
 * enters, lets some minutes pass, closes the windows that have opened and then runs the test's own
 * steps. Listen's handlers fill two lists: phases grows over all visits of a test, while
 * openedWindows starts empty at each visit. The steps read both to decide what to play or to
 * assert.
 */
using Server;
using static RPC.SeasonedEventPhase;

namespace Tests;

/// <summary>Weeks of short visits, in which the season, the red envelopes and the dragon's parties come and go.</summary>
public sealed class TimedEventRobotTests : IDisposable
{
    /// <summary>
    /// These must equal the codes that the hub reports, because Begin looks up the list in phases
    /// by that code.
    /// </summary>
    const string Winter = "WINTER", Envelopes = "LIXI";
    const int Day = 24 * 3600, VisitsADay = 4;
    /// <summary>
    /// Serves as the player's level, as the argument of the hunt and as the number of moons that a
    /// victory must bring.
    /// </summary>
    const byte StrongestMonster = 6;

    readonly Playtester player = new() { PopUps = [Terms.UI.KeeperPresenter_KeeperGone, Terms.UI.KeeperPresenter_KeeperBack] };

    /// <summary>The phases of each event in the order in which they began, over all visits.</summary>
    readonly Dictionary<string, List<SeasonedEventPhase>> phases = new() { [Winter] = [], [Envelopes] = [] };

    /// <summary>The events whose windows have opened by themselves during this visit.</summary>
    readonly List<string> openedWindows = [];

    /// <summary>
    /// Counts the prize shares collected by CloseWindows. xUnit creates a new instance for each
    /// test, so it starts at zero.
    /// </summary>
    int shares;

    public TimedEventRobotTests()
    {
        player.EnterAsGuest();
        player.Change(world => // the mine shaft would lead the player away from home
            world.Players[0].Calendar.Events["SHAFT"] = new(1, EventPhase.None, 0, DateTimeOffset.MaxValue));
        player.Do($"level me {StrongestMonster}");
        player.Wait(2);
    }

    /// <summary>
    /// Looked up at each use, so that no reference is kept across the restarts between visits.
    /// </summary>
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    [Fact]
    public void Four_visits_a_day_meet_every_phase_twice()
    {
        var (hasIcyThing, hasWithdrawn) = (false, false);
        // Goes on until both events have ended twice. With four visits a day, each begins 21600
        // seconds, or six hours, after the one before.
        for (var visit = 0; phases.Values.Any(events => events.Count(phase => phase == None) < 2); visit++)
        {
            // Stops a run whose events never end: 160 visits are 40 days.
            Assert.InRange(visit, 0, 40 * VisitsADay);
            Visit(after: Day / VisitsADay, () =>
            {
                if (visit % VisitsADay == 0) TakeTicket();
                if (IsIn(Winter, Active)) Win();
                // Tried at each visit in the passive phase until it succeeds once, as is the
                // withdrawal below.
                if (!hasIcyThing && IsIn(Winter, Passive)) hasIcyThing = BuyLastIcyThing();
                if (!hasWithdrawn && IsIn(Envelopes, Passive)) hasWithdrawn = WithdrawAcorns();
            });
        }
        SeasonedEventPhase[] run = [Announce, Active, Passive, None];
        // Also fails if one event begins a third run before the other has ended its second.
        Assert.All(phases.Values, events => Assert.Equal([.. run, .. run], events));
        Assert.True(hasIcyThing && hasWithdrawn && shares > 20);
        Assert.Equal(0, Account.Balance.Festive);
    }

    [Fact]
    public void Two_weeks_away_bring_at_most_one_window_an_event()
    {
        foreach (var code in phases.Keys) player.Do($"phase me {code} Passive");
        player.Do("festive me 10 10");
        // The sorted list must be exactly LIXI, WINTER. A party's window would stand between them
        // and fail the test.
        Visit(after: 14 * Day, () => Assert.Equal([Envelopes, Winter], openedWindows.Order()));
        // Here a window may be missing, but none may have opened twice.
        Visit(after: 14 * Day, () => Assert.Equal(openedWindows.Distinct(), openedWindows));
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// False as long as the event has had no phase. After Announce and Active, only Active gives
    /// true.
    /// </summary>
    bool IsIn(string code, SeasonedEventPhase phase) => phases[code] is [.., var last] && last == phase;

    /// <summary>Comes back after this many seconds and stays for some minutes, because events begin their phases only in quiet moments.</summary>
    void Visit(double after, Action play) => player.AfterRestart(secondsLater: after, steps: () =>
    {
        // Subscribes before the player enters, so that phases and windows reported during the
        // login are recorded too.
        Listen();
        player.EnterAsGuest();
        player.Wait(240, frameTime: 10);
        CloseWindows();
        play();
    });

    void Listen()
    {
        openedWindows.Clear();
        var (season, lixi, hub) = (EVGlobal.Events<SeasonedManagerEvents>(), EVGlobal.Events<LixiEvents>(), EVGlobal.Instance.Get<ILocalHub>());
        hub.EvtOnSeasonedEventPhase += (code, phase, _) => Begin(code, phase);
        hub.EvtOnSeasonedEventFinished += (_, code, _, _) => Begin(code, None);
        season.OpenXMASWindow += () => openedWindows.Add(Winter);
        season.OpenSeasonedFinishedWindow += () => openedWindows.Add(Winter);
        lixi.OpenLixiAnnounceWindow += () => openedWindows.Add(Envelopes);
        lixi.OpenLixiFinishedWindow += () => openedWindows.Add(Envelopes);
        hub.EvtOnPrizeShareAvailable += _ => openedWindows.Add("PARTY");

        // Skips a phase that is already the last one, because the same phase can be reported at
        // several visits and the tests compare whole runs.
        void Begin(string code, SeasonedEventPhase phase)
        {
            if (phases[code].LastOrDefault() != phase) phases[code].Add(phase);
        }
    }

    /// <summary>
    /// Closes level-up windows first, then the others one by one. It ends after the first second in
    /// which neither a pop-up nor a farewell button is left.
    /// </summary>
    void CloseWindows()
    {
        while (player.The<LevelCongratulationWindow>().Owner.IsShown) player.CloseLevelUpWindows();
        do player.Wait(1); // each window opens when the one before it has closed
        while (player.DismissPopUp() || CloseForemost());

        bool CloseForemost()
        {
            // The last matching button is taken as the foremost one.
            if (player.All<UIButtonActor>().LastOrDefault(IsFarewell) is not { } button) return false;
            if (button is PrizeShareGetButton) shares++;
            player.Press(button.Owner);
            return true;
        }

        static bool IsFarewell(UIButtonActor button) => button.Owner.IsShown
            && button is PrizeShareGetButton or SeasonedFinishedWindowOkButton or CloseLixiAnnounceWindowButton or LixiFinishedWindowOkButton;
    }

    /// <summary>Sends the strongest monster home, which has but one hit point left.</summary>
    void Win()
    {
        // Remembered before the fight, since the victory is recognized by the gain: from 10 moons
        // the balance must reach exactly 16.
        var moons = Account.Balance.Festive;
        Enter<MonsterHuntGameContext>(StrongestMonster);
        player.Press<StartBattleButton>();
        // Weakens the last monster in the server's list, which is the one whose battle has just
        // been started, so that a single attack wins.
        player.Change(world => world.Players[0].Monsters[^1].Monster.CurrentHP = 1);
        player.Wait(0.1); // restores the game's synchronization context
        player.PressOnce(player.The<AttackEntry>().Owner);
        player.WaitUntil(() => Account.Balance.Festive == moons + StrongestMonster);
        player.Wait(2);
        player.Press(EditKey.Escape); // closes the victory's window, which is another one for a team's monster
        CloseWindows();
        // The steps that may follow in the same visit press buttons of the home screen.
        Enter<HomeRoomGameContext>();
    }

    /// <summary>Takes the day's first ticket for the dragon's party, which is free.</summary>
    void TakeTicket()
    {
        // Without the notifier there is no ticket to take, and the visit goes on.
        if (!player.The<TicketNotifier>().Owner.IsShown) return;
        player.Press<PrizeFundButton>();
        player.Press<BuyPrizePartyTicketButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<DragonRewardCloseButton>();
    }

    /// <summary>
    /// Buys the last entry of the seasonal shop. The result comes from the storeroom, not from the
    /// shop's windows, so false lets a later visit try again.
    /// </summary>
    bool BuyLastIcyThing()
    {
        player.Press<SeasonedEventButton>();
        player.Press<SeasonedShopButton>();
        player.Press(player.The<SeasonedItemPanelScrollView>().entityButtonList[^1].Owner);
        player.Press<SeasonedItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press<ShopWindowCloseButton>();
        return Account.StoreroomItems.Exists(item => item.Type == ItemType.Seasoned);
    }

    /// <summary>Withdraws 500 acorns, none of which were bought.</summary>
    bool WithdrawAcorns()
    {
        // Turns the guest into a player with a confirmed e-mail address directly in the server's
        // world, before the shop is opened.
        player.Change(world => (world.Players[0].Data.Guest, world.Players[0].Data.EmailConfirmed) = (false, true));
        player.Press<LixiEventButton>();
        player.Press(Terms.Screens.LixiShopWindow_WithdrawTab);
        player.Press<PracticeAddressButton>();
        player.The<WithdrawLixiPanel>().lixiAmountInput.Set("500");
        player.Press<WithdrawLixiAcceptButton>();
        // Read before the dialog is confirmed, because the text goes away with it.
        var isDone = player.Sees(Terms.Screens.LixiShopWindow_WithdrawnText);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<LixiShopWindowCloseButton>();
        return isDone;
    }

    /// <summary>
    /// Switches screens by the type's name, without any button, and gives the new screen two
    /// seconds to appear.
    /// </summary>
    void Enter<T>(long argument = 0) where T : GameContext
    {
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(typeof(T).Name, argument);
        player.Wait(2);
    }
}
