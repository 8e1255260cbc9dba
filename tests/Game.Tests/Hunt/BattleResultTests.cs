namespace Tests;

/// <summary>The windows that open after a battle.</summary>
public sealed class BattleResultTests : IDisposable
{
    readonly Playtester player = new();
    readonly Monster monster;

    public BattleResultTests()
    {
        player.EnterAsGuest();
        monster = EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters[0];
    }

    public void Dispose() => player.Dispose();

    static MonsterHuntEvents Hunt => EVGlobal.Events<MonsterHuntEvents>();

    [Fact]
    public void Rewards_are_paged_through_and_a_video_adds_to_the_common_ones()
    {
        Win(new()
        {
            CommonRewards = [Coins(MonsterBattleRewardKind.Encounter, 14), Coins(MonsterBattleRewardKind.MassiveDamage, 2)],
            ExperienceDelta = 1400,
            SpecialReward = [new() { AttackKind = 11, Amount = 3 }],
            AdIngameRewardFactor = 0.25f
        });
        var (back, on) = (player.The<MonsterBattleVictoryPreviousPanelButton>().Owner, player.The<MonsterBattleVictoryNextPanelButton>().Owner);
        Assert.True(player.Sees("14") && player.Sees(Terms.UI.MonsterReward1) && player.Sees("+25%"));
        Assert.Equal((false, true), (back.IsShown, on.IsShown));
        player.Press(on);
        Assert.True(player.Sees("2") && player.Sees(Terms.UI.MonsterReward4));

        Hunt.ExtraMonsterVictoryRewarded!(monster.Id + 1, new() { CommonRewards = [Coins(MonsterBattleRewardKind.Encounter, 99)] });
        Assert.False(player.Sees("+99"));
        Hunt.ExtraMonsterVictoryRewarded!(monster.Id, new() { CommonRewards = [Coins(MonsterBattleRewardKind.Encounter, 4)] });
        player.Wait(1);
        Assert.True(player.Sees("14") && player.Sees("+4"));
        Assert.False(player.Sees("+25%"));
        player.Press(on);
        Assert.False(player.Sees("+4"));

        player.Press(on);
        Assert.True(player.Sees(1400.Grouped()));
        player.Press(on);
        Assert.True(player.Sees(Terms.Screens.MonsterBattleVictoryWindow_SpellRewardTitle) && player.Sees("3"));
        Assert.Equal((true, false), (back.IsShown, on.IsShown));
        player.Press<VictoryWindowOkButton>();
        Assert.False(player.Sees(Terms.Screens.MonsterBattleVictoryWindow_Title));
    }

    [Fact]
    public void Acorns_are_shown_beside_moons()
    {
        Win(new() { SeasonedReward = new() { Festive = 6, Lixi = 1, SeasonedEventCode = "WINTER" } });
        var amount = player.All<Text>().Single(text => text.Owner.IsShown && text.Content.ToString() == "{moon} 6  {acorn} 1");
        Assert.True(amount.Style.Icons is { } icons && icons.ContainsKey("moon") && icons.ContainsKey("acorn"));
    }

    [Fact]
    public void A_reward_of_another_monster_is_not_shown()
    {
        Hunt.PersonalMonsterVictoryRewarded!(7, new() { ExperienceDelta = 5 });
        Hunt.OpenPersonalVictoryWindow!(monster.Id, new() { ExperienceDelta = 5, AdIngameRewardFactor = 1 });
        player.Wait(1);
        Assert.True(player.Sees(Terms.Screens.MonsterBattleVictoryWindow_EmptyRewardText));
        Assert.False(player.The<PersonalExtraBattleRewardButton>().Owner.IsShown);
        Assert.False(player.The<MonsterBattleVictoryNextPanelButton>().Owner.IsShown);
    }

    [Fact]
    public void A_won_battle_pays_more_for_a_video_and_its_new_level_waits()
    {
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(MonsterHuntGameContext), monster.GameLevel);
        player.Wait(1);
        player.Press<StartBattleButton>();
        player.Change(world =>
        {
            (world.Players[0].Monsters[0].Monster.StartHP, world.Players[0].Monsters[0].Monster.CurrentHP) = (1, 1);
            world.Players[0].Data.Experience = 95;
        });
        player.Wait(0.1); // restores the game's synchronization context
        player.PressOnce(player.The<AttackEntry>().Owner);
        EVGlobal.Instance.Get<ISManager>().ShowRewardedVideo(AdActionType.RefreshMissions);
        player.Wait(20, frameTime: 0.1);
        player.Press<LeaveTheatreButton>(); // the victory waits behind the play
        Assert.Equal("Ui/Monsters/1", player.The<MonsterBattleVictoryWindow>().portrait.Picture!.Path);
        Assert.False(player.Sees(Terms.Screens.LevelCongratulationWindow_Title));

        var coins = Coins();
        player.Press<PersonalExtraBattleRewardButton>();
        player.Wait(20, frameTime: 0.1);
        player.Press(EditKey.Enter); // leaves the theatre
        Assert.Equal(coins + 7, Coins());
        Assert.True(player.Sees("+7"));
        Assert.False(player.The<PersonalExtraBattleRewardButton>().Owner.IsShown);
        player.Press<VictoryWindowOkButton>();
        Assert.True(player.Sees(Terms.Screens.LevelCongratulationWindow_Title));

        static double Coins() => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance.Ingame;
    }

    [Fact]
    public void A_team_sees_its_rewards_and_who_did_what()
    {
        Hunt.OpenTeamVictoryWindow!(1, TestButton.TestTeamVictoryWindow());
        player.Wait(1);
        Assert.True(player.Sees(Terms.UI.MonsterReward8));
        Assert.False(player.The<TeamExtraBattleRewardButton>().Owner.IsShown);
        Hunt.ExtraMonsterVictoryRewarded!(1, new() { CommonRewards = [Coins(MonsterBattleRewardKind.Team, 50)] });
        Assert.True(player.Sees("+50"));

        var pages = 1;
        for (var next = player.The<TeamVictoryWindowNextButton>().Owner; next.IsShown; pages++) player.Press(next);
        Assert.Equal(6, pages);
        player.Press(Terms.Screens.TeamMonsterBattleVictoryWindow_StatisticsTab);
        Assert.True(player.Sees("05:59:37"));
        Assert.Equal([1, 2, 3], player.The<BestDamagePlayerScrollView>().EntityList.Select(fighter => fighter.Order));
        player.Press<TeamVictoryWindowOkButton>();

        TestButton.InvokeTeamMonsterBattleVictoryWindow();
        Assert.True(player.Sees("+10000"));
        player.Press<TeamVictoryWindowOkButton>();
        Hunt.OpenTeamVictoryWindow!(0, new()); // as for somebody who has not hit the monster
        player.Wait(1);
        Assert.True(player.Sees(Terms.Screens.TeamMonsterBattleVictoryWindow_EmptyRewardText));
        Assert.DoesNotContain(player.All<AbstractRewardPanel>(), panel => panel.Owner.IsShown);
    }

    [Fact]
    public void A_defeat_tells_how_far_one_came()
    {
        player.The<TestButton>().TestMonsterBattleDefeatWindow();
        player.Wait(1);
        Assert.True(player.Sees("750") && player.Sees("250"));
        player.Press<DefeatWindowOkButton>();
        Hunt.OpenDefeatWindow!(null!, null);
        player.Wait(1);
        Assert.False(player.Sees("750"));
        player.Press<DefeatWindowOkButton>();

        player.The<TestButton>().TestTeamMonsterBattleDefeatWindow();
        player.Wait(1);
        Assert.True(player.Sees(Terms.Screens.TeamMonsterBattleDefeatWindow_Title) && player.Sees("250"));
        player.Press<TeamDefeatWindowOkButton>();
        Assert.False(player.Sees(Terms.Screens.TeamMonsterBattleDefeatWindow_Title));
    }

    [Theory]
    [InlineData(GameActivityType.PersonalMonsterVictory, 2.4, true, "+2")]
    [InlineData(GameActivityType.PersonalMonsterVictory, 0, true, "0")]
    [InlineData(GameActivityType.MonsterDefeat, 2.4, false, "2")]
    [InlineData(GameActivityType.None, 2, true, "")]
    public void Activity_is_written_in_whole_points(GameActivityType type, double points, bool hasSign, string expected)
    {
        var display = player.All<ActivityDisplay>().First(display => display.activityValue is not null);
        display.Setup(type, points, hasSign);
        Assert.Equal(expected, display.activityValue!.Content.ToString());
    }

    void Win(MonsterBattleRewardTotal reward)
    {
        Hunt.PersonalMonsterVictoryRewarded!(monster.GameLevel, reward);
        Hunt.OpenPersonalVictoryWindow!(monster.Id, reward);
        player.Wait(1);
    }

    static MonsterBattleCommonReward Coins(MonsterBattleRewardKind kind, double amount) => new() { Kind = kind, Amount = new() { Ingame = amount } };
}
