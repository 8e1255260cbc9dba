namespace Tests;

/// <summary>What the game remembers of guests, as the server tells it.</summary>
public sealed class GuestTests : IDisposable
{
    readonly Player player = new();
    readonly List<string> heard = [];

    public GuestTests()
    {
        player.EnterAsGuest();
        News.MonsterPublished += _ => heard.Add("published");
        News.UserJoinedBattle += (_, _) => heard.Add("joined");
        News.UpdateMonster += (before, now) => heard.Add($"{before?.Status}->{now.Status}");
    }

    public void Dispose() => player.Dispose();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static TeamMonsterEvents News => EVGlobal.Events<TeamMonsterEvents>();
    static HomeMonstersProvider Cache => EVGlobal.Instance.Get<HomeMonstersProvider>();
    static long Me => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Id;

    [Fact]
    public void Joining_a_battle_does_not_lengthen_it()
    {
        Hub.OnTeamMonsterPublished(Guest(MonsterStatus.ActiveTeam));
        var guest = Cache.Monsters[^1];
        var end = guest.Received.AddSeconds(guest.ReadyAfter);
        player.Wait(10);
        Hub.OnUserJoinedTeamMonsterBattleTotal(7, "Burdock", guest.Id, 2);
        Assert.Equal((false, 2), (guest.Joined, guest.FightersCount));
        Hub.OnUserJoinedTeamMonsterBattleTotal(Me, "", guest.Id, 3);
        Hub.OnTeamMonsterTurnedPersonal(guest.Id);
        Hub.OnTeamMonsterTurnedPersonal(-5);

        Assert.Equal(end, guest.Received.AddSeconds(guest.ReadyAfter));
        Assert.False(guest.Joined || guest.Published);
        Assert.Equal(["published", "->ActiveTeam", "ActiveTeam->ActiveTeam", "joined", "ActiveTeam->ActiveTeam", "ActiveTeam->ActiveTeam"], heard);
    }

    [Fact]
    public void A_guest_stays_the_same_record_and_keeps_what_the_news_do_not_tell()
    {
        Hub.OnTeamMonsterPublished(Guest(MonsterStatus.InactiveTeam));
        var guest = Cache.Monsters[^1];
        Hub.OnUserJoinedTeamMonsterBattleTotal(Me, "", guest.Id, 1);

        var news = Guest(MonsterStatus.ActiveTeam);
        (news.OwnerName, news.CurrentHP) = ("", 40);
        Hub.OnMonsterStatusChanged(news);
        Assert.Same(guest, Cache.Monsters[^1]);
        Assert.Equal(("Twigg", 40, true, true), (guest.OwnerName, guest.CurrentHP, guest.Joined, guest.Published));

        Hub.OnMonsterStatusChanged(Guest(MonsterStatus.Defeated));
        Assert.False(guest.Joined || guest.Published);

        Hub.OnLoggedOut();
        Hub.OnMonsterStatusChanged(Guest(MonsterStatus.InactivePersonal));
        Assert.Empty(Cache.Monsters);
    }

    [Fact]
    public void The_server_can_be_asked_for_one_guest()
    {
        var guest = Assert.Single(Cache.Monsters);
        player.Change(world => world.Players[0].Guests[0].Monster.CurrentHP = 5);
        player.Wait(0.1); // from now on answers come to the game's thread
        News.GetActiveMonsterStatus!(guest.Id);
        player.WaitUntil(() => heard.Count > 0);
        Assert.Equal(5, guest.CurrentHP);
    }

    [Theory]
    [InlineData(100, 100, 3)]
    [InlineData(75, 100, 2)]
    [InlineData(1, 100, 0)]
    [InlineData(5, 0, 0)]
    [InlineData(101, 100, -1)]
    public void Patience_is_counted_in_quarters(long left, long start, int quarter) =>
        Assert.Equal(quarter, new MonsterHealth(new() { CurrentHP = left, StartHP = start }).healthId);

    static Monster Guest(MonsterStatus status) => new()
    {
        Id = 4000,
        OwnerId = 7,
        OwnerName = "Twigg",
        GameLevel = 1,
        StartHP = 100,
        CurrentHP = 100,
        Status = status,
        ReadyAfter = 60,
    };
}
