namespace Tests;

using static Terms.Screens;

/// <summary>What one player does, another sees who is looking, without pressing anything.</summary>
public sealed class TwoPlayersTests : IDisposable
{
    /// <summary>Seconds within which everything is seen.</summary>
    const double Soon = 6;

    readonly Playtester player = new();
    readonly ILocalHub friend;
    readonly long friendId;

    public TwoPlayersTests()
    {
        player.EnterAsGuest();
        player.ReachLevel(3);
        friend = player.ConnectAnother();
        friendId = player.Ask(friend.WhoAmI());
        player.Do($"level {friendId} 3");
        player.Do($"give {friendId} 9000 90 0");
    }

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    string FriendName => Friend(data => data.Name);

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_school_is_found_as_soon_as_it_is_founded_and_its_members_see_the_same_figures()
    {
        player.Press<OpenSchoolScreenButton>();
        player.Press<BrowseSchoolButton>();
        var search = player.The<SchoolRatingPanel>().schoolNameSearchField;
        search.Set("Soup First");
        player.Press<SchoolSearchButton>();
        Assert.True(player.Sees(SchoolRatingPanel_EmptyText));
        player.Ask(friend.CreateSchool(
            new() { Name = "Soup First", Crest = SchoolCrest.DefaultCrest().ToArray(), MinCandidateLevel = 1, AutoApprove = true }));
        player.Press<SchoolSearchButton>();
        Assert.Equal(friendId, Assert.Single(player.The<SchoolScrollView>().EntityList).MasterUserId);

        player.Press<JoinSchoolButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press(SchoolScreen_MySchoolTab);
        Friend(data => data.FullPower = 4321);
        player.Change(world => world.Player(friendId)!.Membership.Glory = 777);
        player.Wait(Soon);
        Assert.Equal((4321 + Account.FullPower).Grouped(), $"{player.The<MySchoolPanel>().schoolInfo.powerText.Content}");
        Assert.Equal("777", $"{player.The<SchoolMemberRankPanel>().masterRankEntry.playerGlory.Content}");
    }

    [Fact]
    public void The_chosen_school_stays_chosen_when_it_overtakes_another()
    {
        player.Press<OpenSchoolScreenButton>();
        player.Press<BrowseSchoolButton>();
        var schools = player.The<SchoolScrollView>();
        var chosen = schools.EntityList[1].MasterUserId;
        player.PressOnce(schools.entityButtonList[1].Owner);
        player.Change(world => world.Neighbourhood.Neighbours.Find(neighbour => neighbour.Id == chosen)!.Data.FullPower += 100_000);
        player.Wait(Soon);
        Assert.Equal((chosen, true), (schools.EntityList[0].MasterUserId, schools.entityButtonList[0].SelectedStatus));
    }

    [Fact]
    public void What_is_being_typed_is_not_searched_before_the_player_says_so()
    {
        player.Press<OpenSchoolScreenButton>();
        player.Press<BrowseSchoolButton>();
        var schools = player.The<SchoolScrollView>();
        var count = schools.EntityList.Count;
        player.Press(player.The<SchoolRatingPanel>().schoolNameSearchField.Owner);
        player.Type("Soup F");
        player.Ask(friend.CreateSchool(
            new() { Name = "Soup First", Crest = SchoolCrest.DefaultCrest().ToArray(), MinCandidateLevel = 1, AutoApprove = true }));
        player.Wait(Soon);
        Assert.Equal(count + 1, schools.EntityList.Count);
        player.Type("irst");
        player.Press<SchoolSearchButton>();
        Assert.Equal(friendId, Assert.Single(schools.EntityList).MasterUserId);
    }

    [Fact]
    public void A_new_friend_appears_in_the_open_list_and_in_the_open_family_tree()
    {
        player.Press<VillageButton>();
        player.Press<ReferralsButton>();
        var list = player.The<ReferralsScrollView>();
        Assert.Empty(list.EntityList);
        player.Ask(friend.SetReferralParent(Account.ReferralId));
        player.Wait(Soon);
        Assert.Equal((friendId, FriendName), (Assert.Single(list.EntityList).UserId, $"{list.entityButtonList[0].referralNickText.Content}"));
        player.Press<ReferralsWindowCloseButton>();

        player.Press<WorldTreeButton>();
        player.Wait(Soon);
        Assert.Contains(Nodes(), node => node.NodeId == friendId);
        var changes = 0;
        EVGlobal.Events<WorldTreeEvents>().NodeAnimationFinished += (_, _, _) => changes++;
        player.Wait(2 * Soon);
        Assert.Equal(0, changes); // nothing is drawn anew while nothing has changed
        player.Ask(friend.ChangeParent(201));
        player.Wait(Soon);
        Assert.DoesNotContain(Nodes(), node => node.NodeId == friendId);

        IEnumerable<SpriteNode> Nodes() => player.All<SpriteNode>().Where(node => node.Owner.IsShown);
    }

    [Fact]
    public void A_visited_room_changes_while_one_looks_at_it()
    {
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(ExploreAccountGameContext), friendId);
        player.Wait(Soon);
        var visit = player.The<ExploreAccount>();
        var (drawn, picture, things) = (Drawn(), Picture(), Things());
        player.Press<AlienStarButton>();
        Friend(data => (data.FullPower, data.Name) = (4321, "Pip"));
        player.Wait(Soon);
        Assert.Equal(("Pip", Power.Shown(4321)), ($"{visit.nickname.Content}", player.The<AlienAccountInfoWindow>().magicPowerField.Content));
        Assert.Same(drawn, Drawn());
        Friend(data => data.Level = 4);
        player.Wait(Soon);
        Assert.NotEqual(picture, Picture()); // each level has its own
        Friend(data => data.LoungeItems.Remove(data.LoungeItems[^1]));
        player.Wait(Soon);
        Assert.Equal(things - 1, Things());

        AccountData? Drawn() => visit.room.Entity!.GetPresenterElement<AccountData>();
        string Picture() => visit.room.Entity!.Owner.Get<Sprite>().Picture!.Path;
        int Things() => visit.room.Entity!.Owner.All<WorldItemEntityInstance>().Count;
    }

    [Fact]
    public void A_call_for_help_is_heard_while_the_list_is_open()
    {
        player.Press<MonsterRosterButton>();
        player.Do($"team {friendId} 1");
        var monster = 0L;
        player.Change(world => monster = world.Player(friendId)!.Monsters[0].Monster.Id);
        Assert.True(player.Ask(friend.PublishTeamMonster(monster)));
        player.Wait(Soon);
        Assert.Contains(player.The<TeamMonstersScrollView>().EntityList, entry => entry.monster!.Id == monster);
    }

    [Fact]
    public void The_chosen_guest_and_the_order_of_the_list_outlast_a_new_connection()
    {
        player.Press<MonsterRosterButton>();
        var list = player.The<TeamMonstersScrollView>();
        var (account, guests) = (Account, Guests());
        player.PressOnce(list.entityButtonList[2].Owner);
        EVGlobal.Instance.Get<ILocalHub>().Reconnect();
        player.WaitUntil(() => Account != account);
        player.Wait(1);
        Assert.Equal((guests[2], true), (Guests()[2], list.entityButtonList[2].SelectedStatus));
        Assert.Equal(guests, Guests());

        long[] Guests() => [.. list.EntityList.Select(entry => entry.monster!.Id)];
    }

    /// <summary>Reads or changes the other player's data on the server.</summary>
    T Friend<T>(Func<AccountData, T> use)
    {
        var result = default(T);
        player.Change(world => result = use(world.Player(friendId)!.Data));
        return result!;
    }
}
