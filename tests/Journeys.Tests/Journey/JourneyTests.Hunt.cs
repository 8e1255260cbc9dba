/*
 * Plays the journey's chapters in the minigames and the monster hunt: gathering, a battle lost and
 * one won alone, buying energy, and a team battle won and another lost. The chapters share one
 * player and one world, so each closes what it opened before the next begins. GoHunting enters a
 * battle place and StopHunting leaves through the map; AskForHelp uses both to set up a team
 * battle. Hit points are set directly in the server's world to settle how a battle ends.
 */
namespace Tests;

public sealed partial class JourneyTests
{
    /// <summary>
    /// Materials 1, 7 and 4 belong to three different minigames, as the table in
    /// GatheringRobotTests shows, so this one chapter visits all three.
    /// </summary>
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
        GoHunting(level: 3);
        player.Press<StartBattleButton>();
        // The purchase button pressed below needs a spell of which none is in stock; First throws
        // if there is no such entry.
        var spell = player.All<SpellEntry>().First(entry => entry.trackableItem is { Amount: 0 });
        if (!spell.SelectedStatus) player.PressInList(spell.Owner);
        player.PressOnce(spell.Owner);
        player.Press<PressPurchaseButton>();
        player.Press<StopBattleButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press<DefeatWindowOkButton>();

        player.Wait(31, frameTime: 0.5);
        player.Press<StartBattleButton>();
        // One hit point per monster lets the single attack that follows win the battle.
        WeakenMonsters();
        player.PressOnce(player.The<AttackEntry>().Owner);
        player.WaitUntil(() => player.The<MonsterBattleVictoryWindow>().Owner.IsShown);
        player.Wait(1);
        player.Press<PersonalExtraBattleRewardButton>();
        PlayVideo();
        player.Press<VictoryWindowOkButton>();
        CloseLevelUps();
        StopHunting();
    }

    void BuyEnergy()
    {
        // With the next point put at the end of time, waiting brings no energy back, so the start
        // of the battle leads to the offer to buy some.
        player.Change(world => world.Players[0].Energy = new() { Spent = 100, NextPointAt = DateTimeOffset.MaxValue });
        GoHunting(level: 1);
        player.Press<StartBattleButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(player.The<BattleEnergyScrollView>().entityButtonList[2].priceButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Close();
        StopHunting();
    }

    /// <summary>Two guests who are too much for one. The neighbours come to help.</summary>
    void HuntTogether()
    {
        AskForHelp(level: 4);
        player.PressOnce(player.The<AttackEntry>().Owner);
        WeakenMonsters();
        while (!player.The<TeamMonsterBattleVictoryWindow>().Owner.IsShown)
        {
            // The attack can only be pressed while the battle interface is visible; otherwise a
            // second passes before the next look.
            if (player.The<BattleInterface>().uiElement.IsVisible) player.PressOnce(player.The<AttackEntry>().Owner);
            else player.Wait(1);
        }
        player.Wait(1);
        player.Press(Terms.Screens.TeamMonsterBattleVictoryWindow_StatisticsTab);
        player.Press<TeamVictoryWindowOkButton>();
        CloseLevelUps();
        GoHome();

        AskForHelp(level: 5);
        player.PressOnce(player.The<AttackEntry>().Owner);
        // A million hit points after the only attack rule out a victory, so the loop below merely
        // lets time pass until the defeat.
        player.Change(world => world.Players[0].Monsters.ForEach(owned => owned.Monster.CurrentHP = 1_000_000));
        while (!player.The<TeamMonsterBattleDefeatWindow>().Owner.IsShown) player.Wait(30, frameTime: 1);
        player.Wait(1);
        player.Press<TeamDefeatWindowOkButton>();
        GoHome();
    }

    void AskForHelp(byte level)
    {
        player.Do($"team me {level}");
        GoHunting(level);
        player.Press<PublishTeamMonsterButton>();
        player.Press(Terms.UI.GeneralDialogs_Ok);
        StopHunting();
        player.Press<MonsterRosterButton>();
        player.Choose<StartTeamBattleButton>(static monster => monster.IsMine);
        player.Press<StartTeamBattleButton>();
    }

    void GoHunting(byte level)
    {
        player.Press<WorldMapButton>();
        // The level alone does not identify a place, because sectors of other game types, such as
        // the weed fields, have levels too.
        player.Press(player.All<WorldmapSectorEntityInstance>().First(way =>
            way.GetPresenterElement<WorldmapSector>() is { gameType: WorldmapGameType.MonsterHunt } place && place.level == level).Owner);
    }

    void StopHunting()
    {
        player.Press<MonsterHuntCloseButton>();
        player.Press<WorldMapCloseButton>();
    }

    /// <summary>From wherever the end of a battle has led.</summary>
    void GoHome()
    {
        while (!player.IsAtHome) Close();
    }

    void WeakenMonsters()
    {
        player.Change(world => world.Players[0].Monsters.ForEach(owned => owned.Monster.CurrentHP = 1));
        player.Wait(0.1); // restores the game's synchronization context
    }
}
