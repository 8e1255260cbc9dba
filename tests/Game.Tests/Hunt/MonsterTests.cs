using System.Globalization;

namespace Tests;

/// <summary>The game's cache of monsters, as updated by pushes.</summary>
public sealed class MonsterTests : IDisposable
{
    /// <summary>A stranger. The monsters of the server's neighbours are not heard.</summary>
    const long Owner = 7;

    readonly Playtester player = new();
    readonly List<string> heard = [];

    public MonsterTests()
    {
        player.EnterAsGuest();
        News.MonsterPublished += monster => Hear(monster, "published");
        News.UserJoinedBattle += (_, monster) => Hear(monster, "joined");
        News.UpdateMonster += (before, now) => Hear(now, $"{before?.Status}->{now.Status}");

        void Hear(Monster monster, string news)
        {
            if (monster.OwnerId == Owner || monster.IsMine) heard.Add(news);
        }
    }

    public void Dispose() => player.Dispose();

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static TeamMonsterEvents News => EVGlobal.Events<TeamMonsterEvents>();
    static HomeMonstersProvider Cache => EVGlobal.Instance.Get<HomeMonstersProvider>();
    static long Me => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Id;

    [Fact]
    public void Joining_a_battle_does_not_lengthen_it()
    {
        Hub.OnTeamMonsterPublished(NewMonster(MonsterStatus.ActiveTeam));
        var monster = Cache.Monsters[^1];
        var end = monster.Received.AddSeconds(monster.ReadyAfter);
        player.Wait(10);
        Hub.OnUserJoinedTeamMonsterBattleTotal(7, "Burdock", monster.Id, 2);
        Assert.Equal((false, 2), (monster.Joined, monster.FightersCount));
        Hub.OnUserJoinedTeamMonsterBattleTotal(Me, "", monster.Id, 3);
        Hub.OnTeamMonsterTurnedPersonal(monster.Id);
        Hub.OnTeamMonsterTurnedPersonal(-5);

        Assert.Equal(end, monster.Received.AddSeconds(monster.ReadyAfter));
        Assert.False(monster.Joined || monster.Published);
        Assert.Equal(["published", "->ActiveTeam", "ActiveTeam->ActiveTeam", "joined", "ActiveTeam->ActiveTeam", "ActiveTeam->ActiveTeam"], heard);
    }

    [Fact]
    public void A_monster_stays_the_same_record_and_keeps_what_a_push_leaves_out()
    {
        Hub.OnTeamMonsterPublished(NewMonster(MonsterStatus.InactiveTeam));
        var monster = Cache.Monsters[^1];
        Hub.OnUserJoinedTeamMonsterBattleTotal(Me, "", monster.Id, 1);

        var news = NewMonster(MonsterStatus.ActiveTeam);
        (news.OwnerName, news.CurrentHP) = ("", 40);
        Hub.OnMonsterStatusChanged(news);
        Assert.Same(monster, Cache.Monsters[^1]);
        Assert.Equal(("Twigg", 40, true, true), (monster.OwnerName, monster.CurrentHP, monster.Joined, monster.Published));

        Hub.OnMonsterStatusChanged(NewMonster(MonsterStatus.Defeated));
        Assert.False(monster.Joined || monster.Published);

        Hub.OnLoggedOut();
        Hub.OnMonsterStatusChanged(NewMonster(MonsterStatus.InactivePersonal));
        Assert.Empty(Cache.Monsters);
    }

    [Fact]
    public void The_server_can_be_asked_for_one_monster_and_each_loss_is_told_once()
    {
        var monster = Assert.Single(Cache.Monsters, monster => monster.IsMine);
        List<long> losses = [];
        EVGlobal.Events<MonsterHuntEvents>().MonsterChanged += (before, now) => losses.Add(before!.CurrentHP - now.CurrentHP);
        var start = monster.CurrentHP;
        player.Change(world => world.Players[0].Monsters[0].Monster.CurrentHP = 5);
        player.Wait(0.1); // restores the game's synchronization context
        News.GetActiveMonsterStatus!(monster.Id);
        var push = monster.Clone();
        push.CurrentHP = 5;
        Hub.OnMonsterStatusChanged(push); // overtakes the answer
        player.WaitUntil(() => losses.Count == 2);
        Assert.Equal([start - 5, 0], losses);
        Assert.Equal(["InactivePersonal->InactivePersonal", "InactivePersonal->InactivePersonal"], heard);
    }

    /// <summary>Fails for a new property of monsters that updates leave out.</summary>
    [Fact]
    public void An_update_brings_everything_but_what_only_the_game_knows()
    {
        var (sent, stored) = (new Monster(), new Monster());
        var properties = typeof(Monster).GetProperties();
        foreach (var property in properties) property.SetValue(sent, SomeValueOf(property.PropertyType));
        sent.CopyTo(stored);
        Assert.Equal(["Joined", "Published"], properties.Where(property => !Equals(property.GetValue(sent), property.GetValue(stored)))
            .Select(property => property.Name).Except([nameof(Monster.Reward)]));
        Assert.Equal(7, stored.Reward.Ingame);
        Assert.NotSame(sent.Reward, stored.Reward);
        Assert.NotSame(sent.Reward, sent.Clone().Reward);

        static object SomeValueOf(Type type) =>
            type == typeof(MultiCurrency) ? new MultiCurrency { Ingame = 7 }
            : type.IsEnum ? Enum.ToObject(type, 7)
            : Convert.ChangeType(7, type, CultureInfo.InvariantCulture);
    }

    [Theory]
    [InlineData(100, 100, 3)]
    [InlineData(75, 100, 2)]
    [InlineData(1, 100, 0)]
    [InlineData(5, 0, 0)]
    [InlineData(101, 100, -1)]
    public void Health_is_counted_in_quarters(long left, long start, int quarter) =>
        Assert.Equal(quarter, new MonsterHealth(new() { CurrentHP = left, StartHP = start }).healthId);

    static Monster NewMonster(MonsterStatus status) => new()
    {
        Id = 4000,
        OwnerId = Owner,
        OwnerName = "Twigg",
        GameLevel = 1,
        StartHP = 100,
        CurrentHP = 100,
        Status = status,
        ReadyAfter = 60,
    };
}
