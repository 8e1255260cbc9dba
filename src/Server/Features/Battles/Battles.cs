namespace Server;

/// <summary>Battles against monsters: starting, hitting and giving up, and what follows when the monster is defeated or escapes.</summary>
public sealed class Battles(
    World world, MonsterTable table, EnergyTable energyTable, Monsters monsters, BattleEnergy energy, Attacks attacks, BattleThrows throws,
    VictoryPrizes prizes, Push push, TimeProvider time) : ITimed, IFights
{
    bool IFights.IsFighting(Player player) => player.Fight.MonsterId != 0;

    void ITimed.Beat(Player player)
    {
        foreach (var owned in player.Monsters)
            if (owned.Battle is not null && owned.ReadyAt <= time.GetUtcNow()) Escape(owned, owned.ReadyAt);
    }

    public bool StartMonsterBattle(Player player, long monsterId)
    {
        var owned = Monsters.Find(player, monsterId);
        var monster = owned.Monster;
        if (monster.Status is not (MonsterStatus.InactivePersonal or MonsterStatus.InactiveTeam) || player.Fight.MonsterId != 0)
            throw new Refusal(ServerError.P_CannotBattleMonsterLK);
        var isTeam = monster.Status == MonsterStatus.InactiveTeam;
        energy.Pay(player, isTeam ? energyTable.TeamEnergy : energyTable.PersonalEnergy);

        monster.Status = isTeam ? MonsterStatus.ActiveTeam : MonsterStatus.ActivePersonal;
        owned.ReadyAt = time.GetUtcNow().AddSeconds(monster.BattleDurationSeconds);
        owned.Battle = new() { StartedAt = time.GetUtcNow() };
        Enter(player, owned);
        monsters.SendStatus(player, owned);
        monsters.UpdateLocks(player);
        return true;
    }

    public bool AttackMonster(Player player, long monsterId, long attackId, long potionId)
    {
        var owned = Monsters.Find(player, monsterId);
        if (owned.Battle is null || player.Fight.MonsterId != monsterId || owned.ReadyAt <= time.GetUtcNow())
            throw new Refusal(ServerError.P_NoActivePersonalMonsterLK);
        Hit(owned, player, throws.Throw(player, attackId, potionId));
        return true;
    }

    /// <summary>Returns false for anything but the player's own personal battle.</summary>
    public bool ForceMonsterEscape(Player player, long monsterId)
    {
        if (player.Monsters.Find(owned => owned.Monster.Id == monsterId) is not { Monster.Status: MonsterStatus.ActivePersonal } owned) return false;
        Escape(owned, time.GetUtcNow());
        return true;
    }

    void Enter(Player player, OwnedMonster owned)
    {
        owned.Battle!.Fighters.Add(new() { AccountId = player.Data.Id });
        player.Fight.MonsterId = owned.Monster.Id;
        attacks.Provide(player, owned.Monster.Id);
    }

    void Hit(OwnedMonster owned, Account attacker, long damage)
    {
        var (monster, fighter) = (owned.Monster, owned.Battle!.Fighters.Find(fighter => fighter.AccountId == attacker.Data.Id)!);
        damage = Math.Min(damage, monster.CurrentHP);
        monster.CurrentHP -= damage;
        (monster.AttackerId, monster.AttackerName) = (attacker.Data.Id, attacker.Data.Name);
        fighter.Damage += damage;
        fighter.HardestHit = Math.Max(fighter.HardestHit, damage);
        if (monster.CurrentHP == 0) Win(owned, time.GetUtcNow());
        else foreach (var player in PlayersIn(owned.Battle)) monsters.SendStatus(player, owned);
    }

    /// <summary>The client shows a reward only if it arrives before the monster's new status.</summary>
    void Win(OwnedMonster owned, DateTimeOffset at)
    {
        var (monster, battle) = (owned.Monster, End(owned, MonsterStatus.Defeated, at.AddSeconds(table.RespawnAfterWin)));
        owned.Wins++;
        foreach (var player in PlayersIn(battle))
        {
            prizes.Pay(new(player, monster), reward =>
            {
                player.Fight.ExtraReward = ExtraRewards.For(monster.Id, reward);
                push.To(player).OnMonsterVictoryRewarded(monster.Id, reward);
                push.To(player).OnPersonalMonsterVictoryRewarded(monster.GameLevel, reward);
                monsters.SendStatus(player, owned);
            });
            monsters.UpdateLocks(player);
        }
    }

    void Escape(OwnedMonster owned, DateTimeOffset at)
    {
        var (monster, battle) = (owned.Monster, End(owned, MonsterStatus.Escaped, at.AddSeconds(table.RespawnAfterEscape)));
        foreach (var player in PlayersIn(battle))
        {
            push.To(player).OnMonsterEscaped(monster.Id, new() { MonsterHPLeft = monster.CurrentHP });
            monsters.SendStatus(player, owned);
            monsters.UpdateLocks(player);
        }
    }

    Battle End(OwnedMonster owned, MonsterStatus status, DateTimeOffset returnsAt)
    {
        var battle = owned.Battle!;
        (owned.Monster.Status, owned.ReadyAt, owned.Battle) = (status, returnsAt, null);
        foreach (var player in PlayersIn(battle)) player.Fight.MonsterId = 0;
        return battle;
    }

    /// <summary>The real players among the fighters.</summary>
    List<Player> PlayersIn(Battle battle) => world.Players.FindAll(player => battle.Fighters.Exists(fighter => fighter.AccountId == player.Data.Id));
}
