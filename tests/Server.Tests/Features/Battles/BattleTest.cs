using Server;

namespace Tests;

/// <summary>Base of tests in which a guest fights. Records what the client hears, and knows the attacks that it would show.</summary>
public abstract class BattleTest : ServerTest
{
    protected readonly List<string> heard = [];
    protected readonly Dictionary<long, UserAttack> attacks = [];
    protected readonly Dictionary<long, Monster> monsters = [];
    protected readonly long me;
    private protected Player player = null!;

    protected BattleTest()
    {
        Listen(hub);
        game.RegisterGuest(hub);
        me = game.Wait(hub.WhoAmI());
        server.Change(world => player = world.Players[0]);
        Flush();
    }

    /// <summary>How many pushes have told of monsters that are no concern of the player's.</summary>
    protected int NewsOfNeighbours { get; set; }

    /// <summary>Logs in on a new connection, which the test listens to from then on.</summary>
    protected void LogInAgain(string key)
    {
        attacks.Clear();
        var hub = game.ConnectAnother();
        Listen(hub);
        Assert.Equal(ReasonCode.Ok, game.Wait(hub.AuthorizeKey(player.Data.Email, "another device", key)));
        server.Change(world => player = world.Players[0]);
        game.Wait(hub.WhoAmI());
    }

    /// <summary>The player's own monster in that game level.</summary>
    private protected OwnedMonster Own(int gameLevel = 1) => player.Monsters[gameLevel - 1];

    protected UserAttack Attack(int kind) => attacks.Values.Single(attack => attack.AttackKind == kind);

    /// <summary>Returns what has been heard until now.</summary>
    protected List<string> Flush()
    {
        game.Wait(hub.WhoAmI());
        List<string> lines = [.. heard];
        heard.Clear();
        return lines;
    }

    void Listen(ILocalHub hub)
    {
        hub.EvtOnBattleEnergyChanged += (balance, most) => heard.Add($"energy {balance}/{most}");
        hub.EvtOnMonsterStatusChanged += monster =>
        {
            monsters[monster.Id] = monster;
            heard.Add($"{monster.Status} {monster.GameLevel}");
        };
        hub.EvtOnTeamMonsterPublished += monster =>
        {
            monsters[monster.Id] = monster;
            if (monster.OwnerId == me) heard.Add($"published {monster.Status} {monster.GameLevel}");
            else NewsOfNeighbours++;
        };
        hub.EvtOnTeamMonsterTurnedPersonal += id =>
        {
            if (monsters[id].OwnerId == me) heard.Add($"withdrawn {monsters[id].GameLevel}");
            else NewsOfNeighbours++;
        };
        hub.EvtOnAttackRemoved += id => attacks.Remove(id);
        hub.EvtOnAttackChanged += attack => attacks[attack.Id] = attack;
        hub.EvtOnMonsterVictoryRewarded += (_, reward) => heard.Add($"reward {reward.ExperienceDelta}");
        hub.EvtOnPersonalMonsterVictoryRewarded += (level, _) => heard.Add($"personal reward {level}");
        hub.EvtOnMonsterEscaped += (_, stat) => heard.Add($"escaped with {stat.MonsterHPLeft}, {stat.ActivityType}");
        hub.EvtOnExperienceAmountChanged += (_, _) => heard.Add("experience");
        hub.EvtOnUserJoinedTeamMonsterBattleTotal += (id, _, _, total) => heard.Add($"{(id == me ? "I" : "neighbour")} joined as {total}");
    }

    protected void LetPass(double seconds, double step)
    {
        for (var left = seconds; left > 0; left -= step) server.LetPass(Math.Min(step, left));
    }

    /// <summary>Throws the strongest attack that is charged and needs no potion, if there is one.</summary>
    protected bool ThrowBest(long monsterId)
    {
        game.Wait(hub.WhoAmI()); // reloaded charges arrive before the answer
        var best = attacks.Values
            .Where(attack => attack is { Amount: > 0, RequiresPotion: false, Price.Premium: 0 } && attack.AccessLevel <= player.Data.Level)
            .MaxBy(attack => attack.DirectDamage);
        return best is not null && game.Wait(hub.AttackMonster(monsterId, best.Id, 0));
    }
}
