namespace Server;

/// <summary>Keeps one personal monster in each unlocked game level, and brings it back after it was defeated or has escaped.</summary>
public sealed class Monsters(World world, MonsterTable table, VictoryPrizes prizes, Push push, TimeProvider time) : IGreeting, ILevelUp, ITimed
{
    Greeting IGreeting.Order => Greeting.Monsters;

    void IGreeting.Greet(Player player, IClient client)
    {
        AddMissing(player);
        foreach (var personal in player.Monsters) client.OnMonsterStatusChanged(Refreshed(player, personal));
    }

    void ILevelUp.Reached(Player player, byte level)
    {
        foreach (var personal in AddMissing(player)) push.To(player).OnMonsterStatusChanged(Refreshed(player, personal));
    }

    public Monster GetMonsterStatus(Player player, long monsterId) => Refreshed(player, Find(player, monsterId));

    public MonsterBattleRewardTotal GetMonsterPreReward(Player player, long monsterId) =>
        prizes.Promise(new(player, Find(player, monsterId).Monster));

    void ITimed.Beat(Player player)
    {
        foreach (var personal in player.Monsters)
        {
            if (personal.Monster.Status is not (MonsterStatus.Defeated or MonsterStatus.Escaped) || personal.ReadyAt > time.GetUtcNow()) continue;
            personal.Monster.Status = MonsterStatus.InactivePersonal;
            personal.Monster.CurrentHP = personal.Monster.StartHP;
            push.To(player).OnMonsterStatusChanged(Refreshed(player, personal));
        }
    }

    /// <summary>Finds only the player's own monsters.</summary>
    static PersonalMonster Find(Player player, long monsterId) =>
        player.Monsters.Find(personal => personal.Monster.Id == monsterId) ?? throw new Refusal(ServerError.P_NoMonsterLK);

    /// <summary>Adds a monster to each unlocked game level that has none, and returns the new monsters.</summary>
    PersonalMonster[] AddMissing(Player player)
    {
        PersonalMonster[] added =
        [
            .. table.Monsters
                .Where(row => row.GameLevel <= player.Data.Level && !player.Monsters.Exists(personal => personal.Monster.GameLevel == row.GameLevel))
                .Select(row => Make(player, row))
        ];
        player.Monsters.AddRange(added);
        return added;
    }

    PersonalMonster Make(Player player, MonsterRow row) => new()
    {
        Monster = new()
        {
            Id = world.NewId(),
            OwnerId = player.Data.Id,
            Kind = row.GameLevel,
            MonsterLevel = 1,
            GameLevel = row.GameLevel,
            StartHP = row.StartHP,
            CurrentHP = row.StartHP,
            BattleDurationSeconds = row.BattleDurationSeconds,
            Reward = new() { Ingame = row.Ingame },
        }
    };

    /// <summary>Updates the monster's remaining time and owner name before it is sent.</summary>
    Monster Refreshed(Player player, PersonalMonster personal)
    {
        personal.Monster.ReadyAfter = time.SecondsUntil(personal.ReadyAt);
        personal.Monster.OwnerName = player.Data.Name;
        return personal.Monster;
    }
}

[Table("monsters")]
public sealed record MonsterTable(MonsterRow[] Monsters, float AdIngameRewardFactor) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) => Tables.Duplicates(Monsters, row => $"monster {row.GameLevel}").Concat(
        Monsters.SelectMany(row => GiftFaults.Of(
            new() { Ingame = row.Ingame, Material = [row.Material, (int)row.MaterialAmount] }, $"monster {row.GameLevel}", tables)));
}

/// <param name="Ingame">The reward for defeating the monster.</param>
public sealed record MonsterRow(
    byte GameLevel, long StartHP, long BattleDurationSeconds, double Ingame, ulong Experience, int Material, ulong MaterialAmount);
