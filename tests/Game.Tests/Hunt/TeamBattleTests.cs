namespace Tests;

/// <summary>Battles together with the server's neighbours, begun from the roster.</summary>
public sealed class TeamBattleTests : IDisposable
{
    readonly Playtester player = new();

    public TeamBattleTests() => player.EnterAsGuest();

    public void Dispose() => player.Dispose();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static List<Monster> Monsters => EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters;

    bool IsFighting => player.The<BattleInterface>().uiElement.IsVisible;

    [Fact]
    public void A_neighbour_is_helped_left_alone_and_helped_again()
    {
        player.Press<MonsterRosterButton>();
        var monster = player.Choose<JoinTeamBattleButton>(NeedsHelp);
        Assert.Equal("{energy} 15", player.The<TeamMonstersRosterWindow>().joinPriceValue.Content.ToString());
        player.Press<JoinTeamBattleButton>();
        Assert.True(monster.Joined && IsFighting);
        Assert.Equal("85/100", player.The<GeneralMonsterHuntInterface>().energyValue.Content.ToString());

        player.Press<MonsterHuntCloseButton>();
        player.Press<MonsterRosterButton>();
        player.Choose<ContinueTeamBattleButton>(other => other == monster);
        player.Press<ContinueTeamBattleButton>();
        Assert.True(IsFighting);

        // The neighbours may finish a weaker guest before the player is there.
        static bool NeedsHelp(Monster monster) =>
            monster is { IsMine: false, Status: MonsterStatus.ActiveTeam } && monster.CurrentHP > monster.StartHP * 0.8;
    }

    [Fact]
    public void A_guest_for_many_can_be_taken_back_or_fought()
    {
        var monster = Monsters.Find(monster => monster.IsMine)!;
        AskForHelp();
        player.Press<MonsterRosterButton>();
        player.Choose<RemoveTeamBattleButton>(other => other == monster);
        player.Press<RemoveTeamBattleButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal((MonsterStatus.InactivePersonal, false), (monster.Status, monster.Published));
        Assert.DoesNotContain(player.The<TeamMonstersScrollView>().EntityList, entry => entry.monster == monster && !entry.hasLeft);

        AskForHelp();
        player.Choose<StartTeamBattleButton>(other => other == monster);
        player.Press<StartTeamBattleButton>();
        Assert.Equal(
            (MonsterStatus.ActiveTeam, true, nameof(TeamMonsterHuntGameContext)),
            (monster.Status, IsFighting, player.The<GameContextSelector>().CurrentContextName));

        void AskForHelp()
        {
            player.Change(world =>
            {
                var owned = world.Players[0].Monsters[0];
                (owned.IsTeam, owned.Monster.Status) = (true, MonsterStatus.InactiveTeam);
            });
            player.Wait(0.1); // restores the game's synchronization context
            Assert.True(player.Ask(Hub.PublishTeamMonster(monster.Id)));
            player.Wait(0.1);
        }
    }
}
