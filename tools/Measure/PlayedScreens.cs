using RPC;
using Server;
using Tests;

namespace Measure;

/// <summary>Measures the screens that only play brings to life: battles, rounds of the gathering games, lists from the server.</summary>
static class PlayedScreens
{
    const int ChatLines = 100;

    public static void Report(TextWriter report)
    {
        using var player = new Playtester();
        player.Change(static world => world.PublicChat.AddRange(
            Enumerable.Range(1, ChatLines).Select(id => new ChatLine(id, $"Neighbour {id}", 0, $"Line {id} of a long talk", null))));
        player.EnterAsGuest();
        player.Do("level me 3");
        player.WaitUntil(() => player.The<LevelCongratulationWindow>().Owner.IsShown);
        player.Wait(1);
        player.CloseLevelUpWindows();

        player.Press<VillageButton>();
        player.Press<RatingButton>();
        Print("rating");
        player.Press<CloseRatingScreenButton>();
        player.Press<VillageButton>();
        player.Press<WallOfLegendsButton>();
        Print("legends");
        player.Press<CloseWallOfLegendsWindowButton>();
        EVGlobal.Events<PremiumShopWindowEvents>().OpenPremiumShopWindow!();
        player.Wait(1);
        Print("gem shop");
        Enter<ChatScreenGameContext>();
        Print($"chat with {player.The<PublicChatMessagesScrollView>().EntityList.Count} lines");
        Enter<WorldTreeGameContext>();
        Print("family tree");
        PrintClimbing();
        Enter<CollectMetalGameContext>(1);
        Print("metal");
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
        Print("guests of all neighbours");
        while (!player.The<JoinTeamBattleButton>().Owner.IsShown) // news from the server may take the choice back
        {
            player.WaitUntil(() => RunningBattle() is not null);
            player.PressInList(RunningBattle()!.Owner);
        }
        player.Press<JoinTeamBattleButton>();
        Print("battle of a team");
        Enter<HomeRoomGameContext>();
        Print("home room again");
        player.Do("phase me WINTER Announced");
        player.Wait(2);
        Print("home room while it snows");
        MeasureWall();

        void MeasureWall()
        {
            player.Do("phase me SHAFT Invited");
            player.Wait(1);
            player.Press<ShaftEventPreNotificationWindowCloseButton>();
            Enter<ShaftEventGameContext>();
            player.Press(Terms.UI.ShaftEventMessage_OK1);
            player.Press<ShaftEventMessageNoButtonsButton>();
            Print("wall before the mine shaft");
            var (wall, frame) = (player.The<WallSetup>(), 0);
            report.WriteLine(Cost.Of("the same, breaking again and again", EVGlobal.Instance.Owner.Scene!, () =>
            {
                if (frame++ % 90 != 0) return;
                wall.Setup(true);
                wall.CrashWall();
            }));
        }

        TeamBattleEntry? RunningBattle() => player.The<TeamMonstersScrollView>().entityButtonList
            .FirstOrDefault(static entry => entry.trackableItem.monster!.Status == MonsterStatus.ActiveTeam);

        void Enter<T>(long argument = 0) where T : GameContext
        {
            EVGlobal.Events<GameContextEvents>().ActivateGameContext!(typeof(T).Name, argument);
            player.Wait(2);
        }

        void PrintClimbing()
        {
            var (gestures, frame) = (EVGlobal.Events<NavigationEvents>(), 0);
            report.WriteLine(Cost.Of("family tree, climbing", EVGlobal.Instance.Owner.Scene!, () =>
            {
                var drag = (frame++ / 40 % 4) switch { 0 => gestures.MoveUp, 1 => gestures.MoveRight, 2 => gestures.MoveDown, _ => gestures.MoveLeft };
                drag?.Invoke(default);
            }));
        }

        void PrintRound<T>(string name) where T : Component
        {
            player.PressOnce(player.The<T>().Owner);
            Print($"{name}, in a round");
        }

        void Print(string name) => report.WriteLine(Cost.Of(name, EVGlobal.Instance.Owner.Scene!));
    }
}
