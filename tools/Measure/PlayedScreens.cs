using RPC;
using Server;
using Tests;

namespace Measure;

/// <summary>Measures every screen and every window of the home room with an account that has grown.</summary>
static class PlayedScreens
{
    const int ChatLines = 100;
    const double Limit = 8, OpeningLimit = 50;

    public static void Report(TextWriter report)
    {
        using var player = GrownPlayer();
        var scene = EVGlobal.Instance.Owner.Scene!;
        var costs = new List<Cost>();

        Print("home room");
        MeasureWindows();
        foreach (var screen in ScreensFromHome(player))
        {
            Print(screen, () => Show(screen, 1));
            if (screen == nameof(WorldTreeGameContext)) PrintClimbing();
        }

        Enter<CollectMetalGameContext>(1);
        player.Press<MetalCrystal>();
        PrintRound<CollectMetalStartButton>("metal");
        Enter<CollectWoodGameContext>(2);
        PrintRound<CollectWoodStartButton>("wood");
        Enter<CollectCottonGameContext>(3);
        PrintRound<CollectCottonStartButton>("cotton");

        Enter<MonsterHuntGameContext>(1);
        player.Press<StartBattleButton>();
        Print("battle");
        player.Press<StopBattleButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press<DefeatWindowOkButton>();
        Enter<HomeRoomGameContext>();
        player.Press<MonsterRosterButton>();
        player.Choose<JoinTeamBattleButton>(static monster => monster.Status == MonsterStatus.ActiveTeam);
        player.Press<JoinTeamBattleButton>();
        Print("battle of a team");
        Enter<HomeRoomGameContext>();
        player.Do("phase me WINTER Announced");
        player.Wait(2);
        Print("home room while it snows");
        MeasureWall();
        report.WriteLine($"{costs.Count} screens: {costs.Count(cost => cost.Median > Limit)} above {Limit} ms a frame, "
            + $"{costs.Count(cost => cost.Opening > OpeningLimit)} above {OpeningLimit} ms at first, {costs.Count(cost => cost.Bytes > 0)} allocate");

        void MeasureWindows()
        {
            var buttons = player.All<UIButtonActor>().Where(button => button.Owner.IsShown && scene.Reaches(button.Owner, out _)).ToList();
            foreach (var button in buttons)
            {
                if (!button.Owner.IsShown || !scene.Reaches(button.Owner, out _)) continue;
                Print(button.GetType().Name, () => scene.Press(button.Owner));
                player.Wait(1);
                if (!player.IsAtHome) Enter<HomeRoomGameContext>();
                for (var tries = 0; tries < 4 && !scene.Reaches(button.Owner, out _); tries++) player.Press(EditKey.Escape);
            }
        }

        void MeasureWall()
        {
            player.Do("phase me SHAFT Invited");
            player.Wait(1);
            Enter<ShaftEventGameContext>();
            player.Press(Terms.UI.ShaftEventMessage_OK1);
            player.Press<ShaftEventMessageNoButtonsButton>();
            Print("wall before the mine shaft");
            var (wall, frame) = (player.The<WallSetup>(), 0);
            Add(Cost.Of("the same, breaking again and again", scene, () =>
            {
                if (frame++ % 90 != 0) return;
                wall.Setup(true);
                wall.CrashWall();
            }));
        }

        void Enter<T>(long argument = 0) where T : GameContext
        {
            Show(typeof(T).Name, argument);
            player.Wait(2);
        }

        void PrintClimbing()
        {
            var (gestures, frame) = (EVGlobal.Events<NavigationEvents>(), 0);
            Add(Cost.Of("family tree, climbing", scene, () =>
            {
                var drag = (frame++ / 40 % 4) switch
                {
                    0 => gestures.MoveUp,
                    1 => gestures.MoveRight,
                    2 => gestures.MoveDown,
                    _ => gestures.MoveLeft
                };
                drag?.Invoke(default);
            }));
        }

        void PrintRound<T>(string name) where T : Component
        {
            player.PressOnce(player.The<T>().Owner);
            Print($"{name}, in a round");
        }

        void Print(string name, Action? open = null) => Add(Cost.Of(name, scene, open: open));

        void Add(Cost cost)
        {
            costs.Add(cost);
            report.WriteLine(cost);
        }
    }

    /// <summary>A player of level 8 at home, who goes to school and has neighbours a month old.</summary>
    internal static Playtester GrownPlayer()
    {
        var player = new Playtester();
        player.Change(static world => world.PublicChat.AddRange(
            Enumerable.Range(1, ChatLines).Select(id => new ChatLine(id, $"Neighbour {id}", 0, $"Line {id} of a long talk", null))));
        _ = Cost.Of("", EVGlobal.Instance.Owner.Scene!); // the game loads nothing ahead until its start screen has been seen
        player.EnterAsGuest();
        foreach (var command in (string[])["age 30", "level me 8", "give me 50000 2000 0"]) player.Do(command);
        player.WaitUntil(() => player.The<LevelCongratulationWindow>().Owner.IsShown);
        player.Wait(1);
        player.CloseLevelUpWindows();
        player.Ask(EVGlobal.Instance.Get<ILocalHub>().JoinSchool(204));
        player.Wait(1);
        return player;
    }

    internal static IEnumerable<string> ScreensFromHome(Playtester player)
    {
        string[] starts = [nameof(HomeRoomGameContext), nameof(AuthorizationScreenGameContext), nameof(LogoutScreenGameContext)];
        return player.All<GameContext>().Select(context => context.GetType().Name).Except(starts);
    }

    internal static void Show(string screen, long argument) => EVGlobal.Events<GameContextEvents>().ActivateGameContext!(screen, argument);
}
