namespace Server;

/// <summary>Battles against monsters: starting, joining, hitting and giving up, and what follows when the monster is defeated or escapes.</summary>
public sealed class Battles(
    MonsterTable table, EnergyTable energyTable, Monsters monsters, TeamMonsters teamMonsters, BattleEnergy energy, Attacks attacks,
    BattleThrows throws, Helpers helpers, BattleResults results, Accounts accounts, Push push, TimeProvider time) : ITimed, ILoggingIn, IFights
{
    bool IFights.IsFighting(Player player) => player.Fight.MonsterId != 0;

    void ITimed.Beat(Player player) => CatchUp(player);

    /// <summary>The result of a battle that has ended during an absence comes as a letter, so it must be found before the login.</summary>
    void ILoggingIn.LoggingIn(Player player) => CatchUp(player);

    public bool StartMonsterBattle(Player player, long monsterId)
    {
        var owned = Monsters.FindOwn(player, monsterId);
        if (player.Fight.MonsterId != 0) throw new Refusal(ServerError.P_CurrentUserInTeamBattle);
        if (owned.Monster.Status is not (MonsterStatus.InactivePersonal or MonsterStatus.InactiveTeam))
            throw new Refusal(ServerError.P_CannotBattleMonsterLK);
        energy.Pay(player, owned.IsTeam ? energyTable.TeamEnergy : energyTable.PersonalEnergy);

        if (owned.IsTeam) teamMonsters.Publish(player, owned);
        Begin(owned, time.GetUtcNow());
        Enter(player, owned);
        monsters.SendStatus(player, owned);
        monsters.UpdateLocks(player);
        return true;
    }

    public bool JoinTeamMonsterBattle(Player player, long monsterId)
    {
        var owned = monsters.Find(player, monsterId);
        if (player.Fight.MonsterId != 0) throw new Refusal(ServerError.P_CurrentUserInTeamBattle);
        if (!owned.IsTeam || !IsRunning(owned))
        {
            teamMonsters.HurryNews(player); // the client's list is out of date
            throw new Refusal(ServerError.P_CannotBattleMonsterLK);
        }
        energy.Pay(player, energyTable.TeamEnergy);

        Enter(player, owned);
        SendJoined(owned, player);
        monsters.UpdateLocks(player);
        return true;
    }

    public bool AttackMonster(Player player, long monsterId, long attackId, long potionId)
    {
        var owned = monsters.Find(player, monsterId);
        if (!IsRunning(owned) || player.Fight.MonsterId != monsterId) throw new Refusal(ServerError.P_NoActivePersonalMonsterLK);
        Hit(owned, player, throws.Throw(player, attackId, potionId), time.GetUtcNow());
        return true;
    }

    /// <summary>Returns false for anything but the player's own personal battle.</summary>
    public bool ForceMonsterEscape(Player player, long monsterId)
    {
        if (player.Monsters.Find(owned => owned.Monster.Id == monsterId) is not { Monster.Status: MonsterStatus.ActivePersonal } owned) return false;
        Escape(owned, time.GetUtcNow());
        return true;
    }

    /// <summary>Begins without any fighters.</summary>
    /// <param name="at">In the past if neighbours have begun while nobody was looking.</param>
    internal void Begin(OwnedMonster owned, DateTimeOffset at)
    {
        owned.Monster.Status = owned.IsTeam ? MonsterStatus.ActiveTeam : MonsterStatus.ActivePersonal;
        owned.ReadyAt = at.AddSeconds(owned.Monster.BattleDurationSeconds);
        owned.Battle = new() { StartedAt = at };
        if (owned.IsTeam) owned.Battle.Helpers = helpers.For(owned);
    }

    /// <summary>Takes the neighbours' turns that are due, and ends the battle when its time is over. Gives the same result however late.</summary>
    internal void CatchUp(OwnedMonster owned)
    {
        var now = time.GetUtcNow();
        while (owned.Battle is { } battle)
        {
            if (battle.Helpers.MinBy(helper => helper.NextTurnAt) is { } next && next.NextTurnAt < owned.ReadyAt)
            {
                if (next.NextTurnAt > now) return;
                TakeTurn(owned, next);
            }
            else if (owned.ReadyAt > now) return;
            else Escape(owned, owned.ReadyAt);
        }
    }

    /// <summary>A player is in all of their own battles, so this also ends the battles of players who are away.</summary>
    void CatchUp(Player player)
    {
        if (player.Fight.MonsterId == 0) return;
        if (monsters.VisibleTo(player).FirstOrDefault(owned => owned.Monster.Id == player.Fight.MonsterId) is { Battle: not null } owned)
        {
            CatchUp(owned);
            return;
        }
        player.Fight.MonsterId = 0; // the owner's account has been removed
        monsters.UpdateLocks(player);
    }

    void Enter(Player player, OwnedMonster owned)
    {
        owned.Battle!.Fighters.Add(new() { AccountId = player.Data.Id });
        player.Fight.MonsterId = owned.Monster.Id;
        attacks.Provide(player, owned.Monster.Id);
    }

    void TakeTurn(OwnedMonster owned, Helper helper)
    {
        var (battle, at, neighbour) = (owned.Battle!, helper.NextTurnAt, accounts.Find(helper.AccountId)!);
        helper.NextTurnAt = at.AddSeconds(helper.SecondsPerTurn);
        if (battle.Fighters.Exists(fighter => fighter.AccountId == helper.AccountId))
        {
            Hit(owned, neighbour, helper.Damage, at);
            return;
        }
        battle.Fighters.Add(new() { AccountId = helper.AccountId });
        SendJoined(owned, neighbour);
    }

    /// <summary>Clients restart the battle's clock when somebody joins, so the status follows with the right time.</summary>
    void SendJoined(OwnedMonster owned, Account newcomer)
    {
        foreach (var player in PlayersIn(owned.Battle!))
        {
            push.To(player).OnUserJoinedTeamMonsterBattleTotal(
                newcomer.Data.Id, newcomer.Data.Name, owned.Monster.Id, owned.Battle!.Fighters.Count);
            monsters.SendStatus(player, owned);
        }
    }

    void Hit(OwnedMonster owned, Account attacker, long damage, DateTimeOffset at)
    {
        var (monster, fighter) = (owned.Monster, owned.Battle!.Fighters.Find(fighter => fighter.AccountId == attacker.Data.Id)!);
        damage = Math.Min(damage, monster.CurrentHP);
        monster.CurrentHP -= damage;
        (monster.AttackerId, monster.AttackerName) = (attacker.Data.Id, attacker.Data.Name);
        fighter.Damage += damage;
        fighter.HardestHit = Math.Max(fighter.HardestHit, damage);
        if (monster.CurrentHP == 0) Win(owned, at);
        else foreach (var player in PlayersIn(owned.Battle)) monsters.SendStatus(player, owned);
    }

    void Win(OwnedMonster owned, DateTimeOffset at)
    {
        var battle = End(owned, MonsterStatus.Defeated, at.AddSeconds(table.RespawnAfterWin));
        if (battle.Fighters.Exists(fighter => fighter.AccountId == owned.Monster.OwnerId && fighter.Damage > 0)) owned.Wins++;
        results.Victory(owned, battle, PlayersIn(battle), at);
    }

    void Escape(OwnedMonster owned, DateTimeOffset at)
    {
        var battle = End(owned, MonsterStatus.Escaped, at.AddSeconds(table.RespawnAfterEscape));
        results.Escape(owned, battle, PlayersIn(battle));
    }

    Battle End(OwnedMonster owned, MonsterStatus status, DateTimeOffset returnsAt)
    {
        var battle = owned.Battle!;
        (owned.Monster.Status, owned.ReadyAt, owned.Battle) = (status, returnsAt, null);
        foreach (var player in PlayersIn(battle)) player.Fight.MonsterId = 0;
        return battle;
    }

    bool IsRunning(OwnedMonster owned) => owned.Battle is not null && owned.ReadyAt > time.GetUtcNow();

    /// <summary>The real players among the fighters.</summary>
    List<Player> PlayersIn(Battle battle) => [.. battle.Fighters.Select(fighter => accounts.Find(fighter.AccountId)).OfType<Player>()];
}
