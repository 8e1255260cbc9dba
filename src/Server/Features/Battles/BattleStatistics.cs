namespace Server;

/// <summary>Who did what in a battle, as the result windows show it.</summary>
sealed class BattleStatistics
{
    const int TopLength = 10;

    readonly Battle battle;
    readonly Monster monster;
    readonly List<MonsterBattleFighter> ranking;

    public BattleStatistics(Battle battle, Monster monster, Accounts accounts)
    {
        (this.battle, this.monster) = (battle, monster);
        ranking =
        [
            .. battle.Fighters.OrderByDescending(fighter => fighter.Damage).Select((fighter, i) => new MonsterBattleFighter
            {
                Id = fighter.AccountId,
                Name = accounts.Find(fighter.AccountId)?.Data.Name ?? "",
                Class1Item = accounts.Find(fighter.AccountId)?.Cauldron(),
                TotalDamage = fighter.Damage,
                Order = i + 1,
            })
        ];
    }

    public MonsterBattleFighter Of(Player player) => Find(player.Data.Id)!;

    /// <summary>The occasions for a bonus. Only team battles have them.</summary>
    public IEnumerable<MonsterBattleRewardKind> MeritsOf(Player player)
    {
        var me = Of(player);
        if (monster.AttackerId == me.Id) yield return MonsterBattleRewardKind.LastHit;
        if (battle.Fighters.MaxBy(fighter => fighter.HardestHit)!.AccountId == me.Id) yield return MonsterBattleRewardKind.MassiveDamage;
        if (monster.OwnerId != me.Id) yield return MonsterBattleRewardKind.Team;
        if (me.TotalDamage * 2 >= monster.StartHP) yield return MonsterBattleRewardKind.Heroic;
    }

    public void AddTo(MonsterBattleRewardTotal reward, Player player, DateTimeOffset endedAt)
    {
        (reward.Me, reward.Top, reward.Duration) = (Of(player), Top, endedAt - battle.StartedAt);
        (reward.Owner, reward.LastHit) = (Find(monster.OwnerId), Find(monster.AttackerId));
    }

    public MonsterBattleEscapeStat Escape(Player player) => new() { MonsterHPLeft = monster.CurrentHP, Me = Of(player), Top = Top };

    MonsterBattleFighter[] Top => [.. ranking.Take(TopLength)];

    MonsterBattleFighter? Find(long id) => ranking.Find(fighter => fighter.Id == id);
}
