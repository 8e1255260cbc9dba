namespace Balance;

/// <summary>Fights the strongest monster that it can beat, with the attacks that refill by themselves.</summary>
sealed class Hunter(Robot robot, byte? onlyAt = null) : Skill(robot, "Guests")
{
    /// <summary>Seconds from one throw to the next, and for reading the result.</summary>
    const double Throw = 1.4, Result = 6;

    /// <summary>The power at which a monster was last too strong, by game level.</summary>
    readonly Dictionary<byte, double> lostAt = [];

    public override bool Try()
    {
        if (Rules<EnergyTable>() is var energy && energy.EnergyMax - Player.Energy.Spent < energy.PersonalEnergy) return false;
        foreach (var owned in Player.Monsters.FindAll(owned => owned.Monster.Status == MonsterStatus.InactiveTeam))
            Rules<TeamMonsters>().TurnTeamMonsterToPersonal(Player, owned.Monster.Id);
        var next = Player.Monsters.FindAll(owned => owned.Monster.Status == MonsterStatus.InactivePersonal && IsWorthATry(owned.Monster.GameLevel))
            .MaxBy(owned => owned.Monster.GameLevel);
        if (next is null) return false;
        Fight(next);
        return true;
    }

    bool IsWorthATry(byte place) =>
        (onlyAt ?? place) == place && Player.Data.FullPower > 1.15 * lostAt.GetValueOrDefault(place);

    void Fight(OwnedMonster owned)
    {
        Robot.GoTo("hunt");
        var (monster, place) = (owned.Monster, owned.Monster.GameLevel);
        Robot.Spend(2 * Press);
        Rules<Battles>().StartMonsterBattle(Player, monster.Id);
        while (monster.Status == MonsterStatus.ActivePersonal)
        {
            if (BestAttack() is { } attack) Rules<Battles>().AttackMonster(Player, monster.Id, attack.Id, 0);
            Robot.Spend(Throw);
        }
        if (monster.Status == MonsterStatus.Escaped) lostAt[place] = Player.Data.FullPower;
        else if (owned.Wins == 1) Robot.Tell($"first win over guest {place}");
        Robot.Spend(Result);
    }

    UserAttack? BestAttack() => Player.Fight.Attacks.Select(reloading => reloading.Attack)
        .Where(attack => attack is { Amount: > 0, RequiresPotion: false } && attack.AccessLevel <= Player.Data.Level)
        .MaxBy(attack => attack.DirectDamage);
}
