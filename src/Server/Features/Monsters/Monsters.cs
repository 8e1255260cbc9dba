namespace Server;

/// <summary>Keeps one own monster in each of the player's game levels, and brings it back after a battle, at times as a team monster.</summary>
public sealed class Monsters(World world, MonsterTable table, VictoryPrizes prizes, Accounts accounts, Push push, TimeProvider time)
    : IGreeting, ILevelUp, ITimed
{
    Greeting IGreeting.Order => Greeting.Monsters;

    void IGreeting.Greet(Player player, IClient client)
    {
        AddMissing(player);
        foreach (var owned in player.Monsters)
        {
            if (owned.Monster.Status == MonsterStatus.InactivePersonal) Appear(owned, asTeam: false); // the table may have changed
            client.OnMonsterStatusChanged(RecordFor(player, owned));
        }
    }

    void ILevelUp.Reached(Player player, byte level)
    {
        foreach (var owned in AddMissing(player)) SendStatus(player, owned);
        UpdateLocks(player);
    }

    void ITimed.Beat(Player player)
    {
        foreach (var owned in player.Monsters)
        {
            if (owned.Monster.Status is not (MonsterStatus.Defeated or MonsterStatus.Escaped) || owned.ReadyAt > time.GetUtcNow()) continue;
            owned.Returns++;
            Appear(owned, asTeam: owned.Monster.GameLevel >= table.TeamFromLevel && owned.Returns % table.TeamEveryReturns == 0);
            SendStatus(player, owned);
            UpdateLocks(player);
        }
    }

    public Monster GetMonsterStatus(Player player, long monsterId) => RecordFor(player, Find(player, monsterId));

    public MonsterBattleRewardTotal GetMonsterPreReward(Player player, long monsterId) => prizes.Promise(Find(player, monsterId).VictoryOf(player));

    /// <summary>The player's own monsters, and the team monsters of others in the game levels that the player has reached.</summary>
    internal IEnumerable<OwnedMonster> VisibleTo(Player player) => player.Monsters.Concat(player.NeighbourMonsters).Concat(PublishedFor(player));

    /// <summary>Loops, because everybody who is online asks every few seconds, and all monsters of thousands of players are looked at.</summary>
    IEnumerable<OwnedMonster> PublishedFor(Player player)
    {
        foreach (var other in world.Players)
        {
            if (other == player) continue;
            foreach (var owned in other.Monsters)
                if (owned.Monster.Published && owned.Monster.GameLevel <= player.Data.Level) yield return owned;
        }
    }

    internal OwnedMonster Find(Player player, long monsterId) =>
        VisibleTo(player).FirstOrDefault(owned => owned.Monster.Id == monsterId) ?? throw new Refusal(ServerError.P_NoMonsterLK);

    internal static OwnedMonster FindOwn(Player player, long monsterId) =>
        player.Monsters.Find(owned => owned.Monster.Id == monsterId) ?? throw new Refusal(ServerError.P_NoMonsterLK);

    /// <summary>While the player is in a battle, their other personal monsters cannot be fought.</summary>
    internal void UpdateLocks(Player player)
    {
        var (before, after) = player.Fight.MonsterId == 0
            ? (MonsterStatus.LockedPersonal, MonsterStatus.InactivePersonal)
            : (MonsterStatus.InactivePersonal, MonsterStatus.LockedPersonal);
        foreach (var owned in player.Monsters)
        {
            if (owned.Monster.Status != before) continue;
            owned.Monster.Status = after;
            SendStatus(player, owned);
        }
    }

    internal void SendStatus(Player player, OwnedMonster owned) => push.To(player).OnMonsterStatusChanged(RecordFor(player, owned));

    /// <summary>A copy, because a push is written only after the rule has returned, and the next push may tell something else.</summary>
    internal Monster RecordFor(Player player, OwnedMonster owned)
    {
        var record = owned.Monster.Copy();
        record.ReadyAfter = time.SecondsUntil(owned.ReadyAt);
        record.OwnerName = accounts.Find(record.OwnerId)?.Data.Name ?? "";
        record.FightersCount = owned.Battle?.Fighters.Count ?? 0;
        record.Joined = player.Fight.MonsterId == record.Id;
        return record;
    }

    /// <summary>Makes the monster wait for a battle at full strength, which grows with its owner's wins.</summary>
    internal void Appear(OwnedMonster owned, bool asTeam)
    {
        var (monster, row) = (owned.Monster, table.Row(owned.Monster.GameLevel));
        monster.MonsterLevel = (byte)Math.Min(table.MaxMonsterLevel, 1 + owned.Wins / table.LevelUpAfterWins);
        var factor = (1 + table.GrowthPerLevel * (monster.MonsterLevel - 1)) * (asTeam ? table.TeamFactor : 1);
        monster.StartHP = monster.CurrentHP = (long)Math.Round(row.StartHP * factor);
        monster.Reward = new() { Ingame = Math.Round(row.Ingame * factor) };
        monster.BattleDurationSeconds = (long)(row.BattleDurationSeconds * (asTeam ? table.TeamDurationFactor : 1));
        monster.Status = asTeam ? MonsterStatus.InactiveTeam : MonsterStatus.InactivePersonal;
        (monster.AttackerId, monster.AttackerName, monster.Published, owned.IsTeam) = (0, "", false, asTeam);
    }

    /// <summary>Adds a monster to each unlocked game level that has none, and returns the new monsters.</summary>
    OwnedMonster[] AddMissing(Player player)
    {
        OwnedMonster[] added =
        [
            .. table.Monsters
                .Where(row => row.GameLevel <= player.Data.Level && !player.Monsters.Exists(owned => owned.Monster.GameLevel == row.GameLevel))
                .Select(row => new OwnedMonster
                {
                    Monster = new() { Id = world.NewId(), OwnerId = player.Data.Id, Kind = row.GameLevel, GameLevel = row.GameLevel }
                })
        ];
        foreach (var owned in added) Appear(owned, asTeam: false);
        player.Monsters.AddRange(added);
        return added;
    }
}
