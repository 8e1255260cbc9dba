namespace Tests;

using static Terms.Screens;

/// <summary>Finding, joining, running and leaving a school, played against the schools of the server's neighbours.</summary>
public sealed class MembershipTests : IDisposable
{
    readonly Playtester player = new();

    public MembershipTests() => player.EnterAsGuest();

    static SchoolAccount School => EVGlobal.Instance.Get<HomeSchoolAccountProvider>().School;
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;
    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();

    Term[] Tabs => [.. player.All<PanelSwitchButton>().Where(tab => tab.Owner.IsShown).Select(tab => tab.Caption)];

    bool HasBadge => player.The<SchoolNotiier>().Owner.IsShown;

    [Theory, InlineData("en", "Bring your own stool."), InlineData("de", "Bitte eigenen Hocker mitbringen.")]
    public void The_neighbours_word_their_announcements_in_the_players_language(string language, string announcement)
    {
        player.Change(world => world.Players[0].Language = language);
        Assert.Contains(player.Ask(Hub.GetSchoolList()), school => school.Announcement == announcement);
    }

    [Fact]
    public void Level_2_opens_the_schools_of_which_a_player_joins_one_and_leaves_it()
    {
        Assert.False(HasBadge);
        player.Press<OpenSchoolScreenButton>();
        Assert.Equal([SchoolScreen_GlobalRatingTab], Tabs);
        Assert.True(player.Sees(SchoolScreen_RatingTitle));
        player.Press<CloseRatingScreenButton>();

        player.ReachLevel(3);
        Assert.True(HasBadge);
        player.Press<OpenSchoolScreenButton>();
        Assert.Equal([SchoolScreen_EmptySchoolTab, SchoolScreen_GlobalRatingTab], Tabs);
        player.Press<BrowseSchoolButton>();
        Assert.Equal([SchoolScreen_EmptySchoolTab, SchoolScreen_SchoolRatingTab, SchoolScreen_GlobalRatingTab], Tabs);
        Select("Nan's Kitchen");
        player.Press<JoinSchoolButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Confirm(Terms.UI.SchoolScreen_YouJoinedSchool.With("Nan's Kitchen"));
        Assert.Equal(
            [SchoolScreen_MySchoolTab, SchoolScreen_SchoolMemberRatingTab, SchoolScreen_SchoolRatingTab, SchoolScreen_GlobalRatingTab], Tabs);
        Assert.Equal((215, "Nan's Kitchen"), (Account.SchoolId, School.school.Name));
        Assert.False(player.Sees(SchoolScreen_SchoolSettingsButton));
        player.Press(SchoolScreen_SchoolRatingTab);
        Assert.False(player.The<JoinSchoolButton>().Owner.IsShown);

        player.Press<CloseRatingScreenButton>();
        Assert.False(HasBadge);
        player.Press<ChatButton>();
        Assert.True(player.Sees(ChatScreen_SchoolChatTab));
        player.Press<ChatScreenCloseButton>();

        player.Press<OpenSchoolScreenButton>();
        player.Press(SchoolScreen_MySchoolTab);
        player.Press<SchoolExitButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Confirm(Terms.UI.SchoolScreen_YouLeftSchool.With("Nan's Kitchen"));
        Assert.Equal([SchoolScreen_EmptySchoolTab, SchoolScreen_SchoolRatingTab, SchoolScreen_GlobalRatingTab], Tabs);
        player.Press<CloseRatingScreenButton>();
        Assert.True(HasBadge);
    }

    [Fact]
    public void An_application_locks_its_school_until_the_master_has_answered()
    {
        player.ReachLevel(3);
        player.Press<OpenSchoolScreenButton>();
        player.Press<BrowseSchoolButton>();
        var search = player.The<SchoolRatingPanel>().schoolNameSearchField;
        player.Press(search.Owner);
        player.Type("oDD s");
        player.Press(EditKey.Enter);
        EVGlobal.Events<SchoolEvents>().SchoolGloryChanged!(); // fills all pages again
        player.Wait(0.5);
        Assert.Equal("Odd Sock Society", Assert.Single(player.The<SchoolScrollView>().EntityList).Name);
        player.Press(SchoolRatingPanel_ApplySchoolButton);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Confirm(Terms.UI.SchoolScreen_SchoolApplicationSent);
        Assert.False(player.The<SchoolRatingPanel>().applyButton.Owner.Get<Button>().Interactable);

        search.Set("no such school");
        player.Press<SchoolSearchButton>();
        Assert.True(player.Sees(SchoolRatingPanel_EmptyText));
        Assert.False(player.The<SchoolRatingPanel>().schoolInfo.Owner.IsShown);
        search.Set("");
        player.Press<SchoolSearchButton>();
        Select("Quiet Please");
        player.Press(SchoolRatingPanel_ApplySchoolButton);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Confirm(Terms.UI.SchoolScreen_ApplicantBelowRequirements);

        player.Wait(21);
        Confirm(Terms.UI.SchoolScreen_YouJoinedSchool.With("Odd Sock Society"));
        Assert.Empty(School.applications);
    }

    [Fact]
    public void Members_are_listed_by_rank_and_can_be_visited()
    {
        player.ReachLevel(3);
        player.Ask(Hub.JoinSchool(201));
        player.Press<OpenSchoolScreenButton>();
        player.Press(SchoolScreen_SchoolMemberRatingTab);
        var panel = player.The<SchoolMemberRankPanel>();
        var members = panel.schoolMemberRankScrollView;
        Assert.Equal((School.members.Count - 1, Account.Name), (members.EntityList.Count, $"{panel.myRankEntry.playerName.Content}"));
        var best = panel.schoolRankScrollView.EntityList[1];
        player.PressOnce(panel.schoolRankScrollView.entityButtonList[1].Owner);
        Assert.Equal(best.membersCount, members.EntityList.Count);
        Assert.All(members.EntityList, member => Assert.Equal(best.rank, member!.Rank));

        player.Wait(5);
        player.Change(world => world.Player(Account.Id)!.Membership.Glory = 9999);
        player.Press<RefreshSchoolMemberRankButton>();
        Assert.Equal(best.membersCount + 1, members.EntityList.Count);
        Assert.False(player.The<RefreshSchoolMemberRankButton>().Owner.Get<Button>().Interactable);

        player.PressOnce(panel.masterRankEntry.button!.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal("Old Burdock", $"{player.The<ExploreAccount>().nickname.Content}");
        player.Press<AlienCloseButton>();
        Assert.True(player.Sees(SchoolMemberRankPanel_MasterLabel));
    }

    [Fact]
    public void The_chosen_rank_stays_marked_while_other_ranks_come_and_go()
    {
        player.ReachLevel(3);
        player.Ask(Hub.JoinSchool(201));
        player.Press<OpenSchoolScreenButton>();
        player.Press(SchoolScreen_SchoolMemberRatingTab);
        var panel = player.The<SchoolMemberRankPanel>();
        var ranks = panel.schoolRankScrollView;
        School.members = [new() { Rank = 0 }, new() { Rank = 1 }, new() { Rank = 3 }];
        panel.Setup();
        player.PressOnce(ranks.entityButtonList[2].Owner);

        School.members.Add(new() { Rank = 2 });
        panel.Setup();
        Assert.Equal(3, Assert.Single(ranks.entityButtonList, row => row.SelectedStatus).trackableItem.rank);
        School.members.RemoveAll(member => member.Rank == 3);
        panel.Setup();
        Assert.DoesNotContain(ranks.entityButtonList, row => row.SelectedStatus);
        Assert.Empty(panel.schoolMemberRankScrollView.EntityList);
    }

    [Fact]
    public void The_master_answers_applications_and_expels_members()
    {
        player.ReachLevel(3);
        player.Do("give me 9000 90 0");
        Assert.True(player.Ask(Hub.CreateSchool(new() { Name = "Soup First", Crest = SchoolCrest.DefaultCrest().ToArray(), MinCandidateLevel = 1 })));
        Confirm(Terms.UI.SchoolScreen_YouBecomeMaster.With("Soup First"));
        for (var i = 0; i < 2; i++) player.Do("applicant me");
        player.Press<OpenSchoolScreenButton>();
        Assert.True(player.The<ApplicationsNotifier>().Owner.IsShown);
        player.Press<MembersListButton>();
        var applicants = player.The<SchoolApplicationsScrollView>();
        var (accepted, declined) = (applicants.EntityList[0], applicants.EntityList[1]);
        player.Ask(BusyServerCall.GetAsync(Hub.ExpelFromSchool(7))); // the refusal of a call unlocks what was locked for it, and nothing else
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.False(player.The<AcceptApplicationButton>().Owner.Get<Button>().Interactable);
        Assert.False(player.The<ExpelMemberButton>().Owner.Get<Button>().Interactable);

        player.PressOnce(applicants.entityButtonList[0].Owner);
        player.Do("applicant me"); // a third comes while the master decides
        player.Wait(0.5);
        var third = applicants.EntityList.Single(applicant => applicant != accepted && applicant != declined);
        player.Press<AcceptApplicationButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Confirm(Terms.UI.SchoolScreen_UserJoinedSchool.With(accepted.Name, "Soup First"));
        Assert.Equal(new HashSet<SchoolApplication> { declined, third }, [.. applicants.EntityList]);
        for (var i = 0; i < 2; i++)
        {
            Assert.False(player.The<DeclineApplicationButton>().Owner.Get<Button>().Interactable); // nobody is chosen yet
            player.PressOnce(applicants.entityButtonList[0].Owner);
            player.Press<DeclineApplicationButton>();
            player.Press(Terms.UI.GeneralDialogs_Yes);
        }
        Assert.True(player.Sees(SchoolMembersWindow_NoApplicationsText));
        Assert.False(player.The<ApplicationsNotifier>().Owner.IsShown);

        player.Press(player.All<PanelSwitchButton>()
            .First(tab => $"{tab.Caption}" == $"{SchoolMembersWindow_MembersTab}" && tab.Owner.IsShown).Owner);
        var members = player.The<SchoolManagementScrollView>();
        Assert.Equal(accepted.UserId, Assert.Single(members.EntityList).UserId);
        player.PressOnce(members.entityButtonList[0].Owner);
        player.PressOnce(members.entityButtonList[0].Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Equal(accepted.Name, $"{player.The<ExploreAccount>().nickname.Content}");
        player.Press<AlienCloseButton>();

        player.Press<MembersListButton>();
        player.PressOnce(members.entityButtonList[0].Owner);
        player.Press<ExpelMemberButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Confirm(Terms.UI.SchoolScreen_UserExpelledFromSchool.With(accepted.Name));
        Assert.True(player.Sees(SchoolMembersWindow_NoMembersText));
    }

    [Fact]
    public void Nobody_waits_at_a_new_school_after_the_old_one_was_deleted()
    {
        player.ReachLevel(3);
        player.Do("give me 20000 200 0");
        UserSchool wanted = new() { Name = "Soup First", Crest = SchoolCrest.DefaultCrest().ToArray(), MinCandidateLevel = 1 };
        Assert.True(player.Ask(Hub.CreateSchool(wanted)));
        Confirm(Terms.UI.SchoolScreen_YouBecomeMaster.With("Soup First"));
        player.Do("applicant me");
        Assert.True(player.Ask(Hub.DeleteSchool()));
        Assert.True(player.Ask(Hub.CreateSchool(wanted)));
        Confirm(Terms.UI.SchoolScreen_YouBecomeMaster.With("Soup First"));
        player.Press<OpenSchoolScreenButton>();
        Assert.False(player.The<ApplicationsNotifier>().Owner.IsShown);
    }

    public void Dispose() => player.Dispose();

    void Select(string school) => player.PressInList(player.All<SchoolEntry>().First(entry => $"{entry.schoolName.Content}" == school).Owner);

    void Confirm(Term message)
    {
        Assert.True(player.Sees(message), $"'{message}' is missing");
        player.Press(Terms.UI.GeneralDialogs_Ok);
    }
}
