namespace Tests;

/// <summary>What the game keeps of the player's school while the server's messages arrive.</summary>
public sealed class SchoolStateTests : IDisposable
{
    const long MySchool = 204;

    readonly Playtester player = new();

    public SchoolStateTests()
    {
        player.EnterAsGuest();
        player.ReachLevel(3);
    }

    static SchoolAccount School => EVGlobal.Instance.Get<HomeSchoolAccountProvider>().School;
    static SchoolEvents Events => EVGlobal.Events<SchoolEvents>();
    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static long OwnId => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Id;

    [Fact]
    public void Applications_are_kept_once_for_each_school_until_the_applicant_has_joined_one()
    {
        var (added, removed, updated) = (0, 0, 0);
        Events.ApplicationAdded += _ => added++;
        Events.ApplicationRemoved += _ => removed++;
        Events.ApplicationsUpdated += () => updated++;
        foreach (var school in new long[] { 201, 201, 209, 222 }) Hub.OnSchoolApplication(new() { UserId = OwnId, MasterUserId = school });
        Hub.OnSchoolApplicationRemove(new() { UserId = OwnId, MasterUserId = 209 });
        Hub.OnSchoolApplicationRemove(new() { UserId = OwnId, MasterUserId = 209 });
        Assert.Equal([201, 222], School.applications.Select(application => application.MasterUserId));
        Assert.Equal((3, 1, 0), (added, removed, updated));

        player.Ask(Hub.JoinSchool(MySchool));
        player.Wait(0.5);
        Assert.Empty(School.applications);
        Assert.Equal(1, updated);
    }

    [Fact]
    public void Members_come_and_go_and_only_the_own_school_counts()
    {
        player.Ask(Hub.JoinSchool(MySchool));
        player.Wait(0.5);
        var count = School.members.Count;
        SchoolMemberItem newcomer = new() { UserId = 9, MasterUserId = MySchool, Name = "{gem}<b>$&a|b|c|d" };
        Hub.OnSchoolMemberJoin(newcomer);
        Hub.OnSchoolMemberJoin(newcomer);
        Hub.OnSchoolMemberJoin(new() { UserId = 10, MasterUserId = 201 });
        Hub.OnSchoolDelete(201);
        Hub.OnSchoolChanged(new() { MasterUserId = 201, Name = "Another" });
        Hub.OnMasterSchoolLevelChanged(9, 5000, 25);
        Assert.Equal((count + 1, (byte)9, 25), (School.members.Count, School.school.Level, School.school.MaxMemberCount));

        player.Wait(0.5);
        player.Press<OpenSchoolScreenButton>();
        Hub.OnSchoolMemberExpel(newcomer);
        player.Wait(0.8);
        Assert.True(player.Sees(Terms.UI.SchoolScreen_UserExpelledFromSchool.With(Term.Plain(newcomer.Name))));
        Assert.Equal((count, "Twigg & Daughters"), (School.members.Count, School.school.Name));
    }

    [Fact]
    public void A_check_never_fills_the_school_of_the_next_player_and_ends_at_logout()
    {
        Hub.OnAuthorizationSuccess(new() { Id = 5, Level = 3, SchoolId = MySchool, TutorialFinished = true });
        Hub.OnAuthorizationSuccess(new() { Id = 6, Level = 3, TutorialFinished = true });
        player.Wait(2);
        Assert.Equal((0, 0), (School.school.MasterUserId, School.members.Count));

        Hub.OnAuthorizationSuccess(new() { Id = 5, Level = 3, SchoolId = MySchool, TutorialFinished = true });
        Hub.OnLoggedOut();
        player.Wait(2);
        Assert.Equal((0, 0), (School.school.MasterUserId, School.members.Count));
    }

    [Fact]
    public void A_school_lost_while_the_connection_was_down_is_forgotten_at_the_next_login()
    {
        player.Ask(Hub.JoinSchool(MySchool));
        player.Wait(0.5);
        Assert.Equal(MySchool, School.school.MasterUserId);
        player.Press<OpenSchoolScreenButton>();
        Assert.True(player.Sees(Terms.Screens.SchoolScreen_MySchoolTab));
        Hub.OnAuthorizationSuccess(new() { Id = OwnId, Level = 3, TutorialFinished = true });
        player.Wait(2);
        Assert.Equal((0, 0), (School.school.MasterUserId, School.members.Count));
        Assert.True(player.Sees(Terms.Screens.SchoolScreen_EmptySchoolTab));
    }

    public void Dispose() => player.Dispose();
}
