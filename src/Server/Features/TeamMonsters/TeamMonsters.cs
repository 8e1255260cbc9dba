namespace Server;

/// <summary>
/// Publishes team monsters. A player is told at once of the own ones and of the joined battle, and within seconds of all others that call for
/// help. Mere hits of others are told more rarely, as they would be most of the news.
/// </summary>
public sealed class TeamMonsters(World world, Monsters monsters, Push push, TimeProvider time) : IGreeting, ITimed
{
    static readonly TimeSpan NewsInterval = TimeSpan.FromSeconds(3), HitsInterval = TimeSpan.FromSeconds(30);

    /// <summary>Of others' monsters. Everybody hears of them at each login, and thousands of guests can have some.</summary>
    const int MostTold = 200;

    readonly Dictionary<Player, News> latestNews = [];

    Greeting IGreeting.Order => Greeting.TeamMonsters;

    void IGreeting.Greet(Player player, IClient client)
    {
        foreach (var owned in player.Monsters)
            if (owned is { Monster.Published: true, Battle: null } && IsOpen(owned)) client.OnTeamMonsterPublished(monsters.RecordFor(player, owned));
        latestNews[player] = new();
        SendNews(player, client);
        if (monsters.VisibleTo(player).FirstOrDefault(owned => owned.Monster.Id == player.Fight.MonsterId) is not { IsTeam: true } joined) return;
        var record = monsters.RecordFor(player, joined);
        client.OnTeamMonsterPublished(record);
        client.OnUserJoinedTeamMonsterBattleTotal(player.Data.Id, player.Data.Name, record.Id, record.FightersCount);
        client.OnMonsterStatusChanged(record);
    }

    void ITimed.Beat(Player player)
    {
        if (!push.IsOnline(player)) latestNews.Remove(player);
        else if (latestNews.GetValueOrDefault(player)?.NextAt <= time.GetUtcNow()) SendNews(player, push.Quietly(player));
    }

    public bool PublishTeamMonster(Player player, long monsterId)
    {
        var owned = Monsters.FindOwn(player, monsterId);
        if (owned.Monster.Status != MonsterStatus.InactiveTeam) throw new Refusal(ServerError.P_CannotBattleMonsterLK);
        Publish(player, owned);
        return true;
    }

    public bool TurnTeamMonsterToPersonal(Player player, long monsterId)
    {
        var owned = Monsters.FindOwn(player, monsterId);
        if (owned.Monster.Status != MonsterStatus.InactiveTeam) throw new Refusal(ServerError.P_CannotBattleMonsterLK);
        monsters.Appear(owned, asTeam: false);
        push.To(player).OnTeamMonsterTurnedPersonal(monsterId);
        monsters.SendStatus(player, owned);
        monsters.UpdateLocks(player);
        return true;
    }

    internal void Publish(Player player, OwnedMonster owned)
    {
        if (owned.Monster.Published) return;
        owned.Monster.Published = true;
        push.To(player).OnTeamMonsterPublished(monsters.RecordFor(player, owned));
    }

    /// <summary>Has the next news sent at once.</summary>
    internal void HurryNews(Player player) => latestNews.GetValueOrDefault(player)?.NextAt = default;

    [Command("team ID N: makes the player's monster of game level N a team monster, if it waits for a battle")]
    internal string Team(Player player, byte gameLevel)
    {
        if (player.Monsters.Find(owned => owned.Monster.GameLevel == gameLevel) is not { Monster.Status: MonsterStatus.InactivePersonal } owned)
            throw new UsageException($"No personal monster waits in game level {gameLevel}");
        monsters.Appear(owned, asTeam: true);
        monsters.SendStatus(player, owned);
        return "It needs many now";
    }

    /// <summary>Sends the others' monsters that have changed since the last news, and withdraws those that cannot be helped with any more.</summary>
    void SendNews(Player player, IClient client)
    {
        var (sent, current, now) = (latestNews[player].Sent, new Dictionary<long, Told>(), time.GetUtcNow());
        foreach (var owned in CallsHeardBy(player))
        {
            var monster = owned.Monster;
            var told = sent.GetValueOrDefault(monster.Id);
            if (told?.Status != monster.Status || (told.HP != monster.CurrentHP && told.At + HitsInterval <= now))
            {
                told = new(monster.Status, monster.CurrentHP, now);
                client.OnTeamMonsterPublished(monsters.RecordFor(player, owned));
            }
            current[monster.Id] = told;
        }
        foreach (var id in sent.Keys.Except(current.Keys))
            if (id != player.Fight.MonsterId) client.OnTeamMonsterTurnedPersonal(id);
        latestNews[player] = new() { Sent = current, NextAt = now + NewsInterval };
    }

    /// <summary>Of too many, those whose owners were here last: who has left for good never takes a monster back.</summary>
    IEnumerable<OwnedMonster> CallsHeardBy(Player player)
    {
        var calls = monsters.VisibleTo(player)
            .Where(owned => owned.Monster.OwnerId != player.Data.Id && owned.Monster.Id != player.Fight.MonsterId && IsOpen(owned)).ToList();
        return calls.Count <= MostTold ? calls : calls.OrderByDescending(SeenAt).Take(MostTold);

        DateTimeOffset SeenAt(OwnedMonster owned) =>
            world.Player(owned.Monster.OwnerId) is { } owner && !push.IsOnline(owner) ? owner.Membership.SeenAt : DateTimeOffset.MaxValue;
    }

    static bool IsOpen(OwnedMonster owned) => owned.Monster.Status is MonsterStatus.InactiveTeam or MonsterStatus.ActiveTeam;

    sealed class News
    {
        public Dictionary<long, Told> Sent { get; init; } = [];
        public DateTimeOffset NextAt { get; set; }
    }

    /// <summary>What a player knows of somebody else's monster.</summary>
    sealed record Told(MonsterStatus Status, long HP, DateTimeOffset At);
}
