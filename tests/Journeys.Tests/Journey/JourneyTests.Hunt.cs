namespace Tests;

public sealed partial class JourneyTests
{
    void Gather()
    {
        var robot = new GatheringRobot(player);
        robot.GoTo(1);
        robot.Gather(1);
        robot.GoTo(3);
        robot.Gather(7);
        robot.GoTo(2);
        while (!robot.Sees<CollectWoodTryAgainButton>()) robot.Gather(4);
        player.Press<CollectWoodTryAgainButton>();
        player.Press<PurchaseCraftAttemptButton>();
        player.Press<MinigameCloseButton>();
        player.Press<WorldMapCloseButton>();
    }

    void HuntAlone()
    {
        player.Press<WorldMapButton>();
        player.Press(player.All<WorldmapSectorEntityInstance>().First(way =>
            way.GetPresenterElement<WorldmapSector>() is { gameType: WorldmapGameType.MonsterHunt, level: 3 }).Owner);
        player.Press<StartBattleButton>();
        var spell = player.All<SpellEntry>().First(entry => entry.trackableItem is { Amount: 0 });
        if (!spell.SelectedStatus) player.PressInList(spell.Owner);
        player.PressOnce(spell.Owner);
        player.Press<PressPurchaseButton>();
        player.Press<StopBattleButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press<DefeatWindowOkButton>();

        player.Wait(31, frameTime: 0.5);
        player.Press<StartBattleButton>();
        WeakenMonsters();
        player.PressOnce(player.The<AttackEntry>().Owner);
        player.WaitUntil(() => player.The<MonsterBattleVictoryWindow>().Owner.IsShown);
        player.Wait(1);
        player.Press<PersonalExtraBattleRewardButton>();
        PlayVideo();
        player.Press<VictoryWindowOkButton>();
        CloseLevelUps();
        player.Press<MonsterHuntCloseButton>();
        player.Press<WorldMapCloseButton>();
    }

    void BuyEnergy()
    {
        player.Change(world => world.Players[0].Energy = new() { Spent = 100, NextPointAt = DateTimeOffset.MaxValue });
        player.Wait(0.1);
        Join();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(player.The<BattleEnergyScrollView>().entityButtonList[2].PriceButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Close();
        Close();
    }

    void HuntTogether()
    {
        Join();
        WeakenMonsters();
        player.PressOnce(player.The<AttackEntry>().Owner);
        player.WaitUntil(() => player.The<TeamMonsterBattleVictoryWindow>().Owner.IsShown);
        player.Wait(1);
        player.Press(Terms.Screens.TeamMonsterBattleVictoryWindow_StatisticsTab);
        player.Press<TeamVictoryWindowOkButton>();
        CloseLevelUps();

        Join();
        player.PressOnce(player.The<AttackEntry>().Owner);
        player.Change(world =>
        {
            foreach (var monster in world.Players[0].NeighbourMonsters) monster.Monster.CurrentHP = 1_000_000;
        });
        for (var minutes = 0; minutes < 60 && !player.The<TeamMonsterBattleDefeatWindow>().Owner.IsShown; minutes++) player.Wait(60, frameTime: 1);
        player.Press<TeamDefeatWindowOkButton>();
    }

    void Join()
    {
        player.Press<MonsterRosterButton>();
        var list = player.The<TeamMonstersScrollView>();
        do
        {
            player.WaitUntil(() => list.EntityList.Any(NeedsHelp));
            player.PressInList(list.entityButtonList.First(entry => NeedsHelp(entry.trackableItem)).Owner);
        }
        while (!player.The<JoinTeamBattleButton>().Owner.IsShown); // news of the chosen guest take the choice back
        player.Press<JoinTeamBattleButton>();
    }

    /// <summary>The neighbours may finish a weaker guest before the player is there.</summary>
    static bool NeedsHelp(MonsterHealth entry) =>
        entry.monster is { IsMine: false, Joined: false, Status: MonsterStatus.ActiveTeam } && entry.healthId == 3;

    void WeakenMonsters()
    {
        player.Change(world =>
        {
            foreach (var owned in world.Players[0].Monsters.Concat(world.Players[0].NeighbourMonsters)) owned.Monster.CurrentHP = 1;
        });
        player.Wait(0.1);
    }
}
