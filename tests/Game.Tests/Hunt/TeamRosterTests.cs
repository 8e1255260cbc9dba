namespace Tests;

/// <summary>The roster of monsters that are published for team battles.</summary>
public sealed class TeamRosterTests : IDisposable
{
    readonly Playtester player = new();

    public TeamRosterTests()
    {
        player.EnterAsGuest();
        EVGlobal.Instance.Get<HomeMonstersProvider>().ClearMonsters(); // those of the server's neighbours
        Publish(1, "Old Burdock", place: 3, hitPoints: 20, MonsterStatus.InactiveTeam, readyAfter: 5);
        Publish(2, "Quill Nettle", place: 1, hitPoints: 90, MonsterStatus.ActiveTeam, readyAfter: 300);
        Publish(3, "Dottie Plum", place: 3, hitPoints: 90, MonsterStatus.ActiveTeam, readyAfter: 30);
        Publish(4, "", place: 1, hitPoints: 100, MonsterStatus.InactiveTeam, readyAfter: 0, isMine: true);
        player.Press<MonsterRosterButton>();
    }

    public void Dispose() => player.Dispose();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static long Me => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Id;

    IReadOnlyList<TeamBattleEntry> Entries => player.The<TeamMonstersScrollView>().entityButtonList;
    long[] Listed => [.. player.The<TeamMonstersScrollView>().EntityList.Select(entry => entry.monster!.Id - 9000)];

    bool[] Buttons =>
    [
        player.The<StartTeamBattleButton>().Owner.IsShown, player.The<RemoveTeamBattleButton>().Owner.IsShown,
        player.The<JoinTeamBattleButton>().Owner.IsShown, player.The<ContinueTeamBattleButton>().Owner.IsShown
    ];

    [Fact]
    public void Place_patience_and_host_narrow_the_list()
    {
        Assert.Equal([3, 2, 4, 1], Listed); // running battles, the player's own, the others
        player.Press<LocationSearchButton>();
        Assert.Equal([0, 1, 3], player.The<LocationSearchScrollView>().EntityList.Select(place => (int)place));
        player.Press(player.The<LocationSearchScrollView>().entityButtonList[2].Owner);
        Assert.Equal([3, 1], Listed);
        player.Press<HealthSearchButton>();
        player.Press(player.The<HealthSearchScrollView>().entityButtonList[1].Owner);
        Assert.Equal([1], Listed);

        player.Press<CloseTeamMonsterRosterButton>();
        player.Press<MonsterRosterButton>();
        Assert.Equal([1], Listed);
        player.Press<LocationSearchButton>();
        player.Press(player.The<LocationSearchScrollView>().entityButtonList[0].Owner);
        player.Press<HealthSearchButton>();
        player.Press(player.The<HealthSearchScrollView>().entityButtonList[0].Owner);

        player.Press(player.All<InputField>().First(field => field.Owner.IsShown).Owner);
        player.Type("PLUM");
        Assert.Equal([3], Listed);
        player.Type("p");
        player.Wait(0.1);
        Assert.True(player.Sees(Terms.Screens.TeamMonstersRosterWindow_MonstersMissingText));
    }

    [Fact]
    public void The_buttons_fit_the_chosen_monster_and_follow_what_becomes_of_it()
    {
        Assert.Equal([false, false, false, false], Buttons);
        player.Press(Entries[2].Owner);
        Assert.Equal([true, true, false, false], Buttons);
        player.Press(Entries[0].Owner);
        Assert.Equal([false, false, true, false], Buttons);
        player.Press(Entries[3].Owner);
        Assert.Equal([false, false, false, false], Buttons);
        Publish(1, "Old Burdock", place: 3, hitPoints: 20, MonsterStatus.ActiveTeam, readyAfter: 90);
        player.Wait(0.1);
        Assert.Equal([false, false, true, false], Buttons);
        Hub.OnUserJoinedTeamMonsterBattleTotal(Me, "", 9001, 4);
        player.Wait(0.1);
        Assert.Equal([false, false, false, true], Buttons);
    }

    [Fact]
    public void The_chosen_monster_and_the_places_of_all_cards_outlast_the_news()
    {
        player.Press(Entries[1].Owner);
        Publish(5, "Pip Thimble", place: 2, hitPoints: 100, MonsterStatus.ActiveTeam, readyAfter: 1);
        Publish(1, "Old Burdock", place: 3, hitPoints: 20, MonsterStatus.ActiveTeam, readyAfter: 2);
        Publish(2, "Quill Nettle", place: 1, hitPoints: 10, MonsterStatus.ActiveTeam, readyAfter: 300);
        AssertNews([3, 2, 4, 1, 5]);

        Hub.OnTeamMonsterTurnedPersonal(9003);
        AssertNews([3, 2, 4, 1, 5]);
        player.Press(Entries[0].Owner); // nobody is there any more
        AssertNews([3, 2, 4, 1, 5]);
        Publish(6, "Nan Teasel", place: 2, hitPoints: 100, MonsterStatus.InactiveTeam, readyAfter: 9);
        AssertNews([6, 2, 4, 1, 5]);

        Hub.OnTeamMonsterTurnedPersonal(9002);
        player.Wait(0.1);
        Assert.Equal([false, false, false, false], Buttons);
        Assert.DoesNotContain(Entries, entry => entry.SelectedStatus);
        player.Press<CloseTeamMonsterRosterButton>();
        player.Press<MonsterRosterButton>();
        Assert.Equal([5, 1, 4, 6], Listed);

        void AssertNews(long[] listed)
        {
            player.Wait(0.1);
            Assert.Equal(listed, Listed);
            Assert.Equal(Entries[1], Assert.Single(Entries, entry => entry.SelectedStatus));
            Assert.Equal([false, false, true, false], Buttons);
        }
    }

    [Fact]
    public void News_during_a_press_do_not_take_the_button_away()
    {
        player.Press(Entries[2].Owner);
        var pressed = 0;
        EVGlobal.Events<TeamMonsterEvents>().RemoveTeamBattleButtonPressed += () => pressed++;
        var pointer = player.The<Display>().Pointer;
        var button = player.The<RemoveTeamBattleButton>().Owner;
        var place = button.Scene!.MiddleOf(button);
        pointer.Down(place);
        Hub.OnTeamMonsterTurnedPersonal(9004);
        player.Wait(0.1);
        pointer.Up(place);
        Assert.Equal(1, pressed);
        player.Wait(0.1);
        Assert.Equal([false, false, false, false], Buttons);
    }

    static void Publish(
        int number, string owner, byte place, long hitPoints, MonsterStatus status, long readyAfter, bool isMine = false) =>
        Hub.OnTeamMonsterPublished(new()
        {
            Id = 9000 + number,
            OwnerId = isMine ? Me : 7,
            OwnerName = owner,
            GameLevel = place,
            StartHP = 100,
            CurrentHP = hitPoints,
            Status = status,
            ReadyAfter = readyAfter
        });
}
