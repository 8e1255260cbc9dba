using Server;

namespace Tests;

/// <summary>A player's battles against their own monsters.</summary>
public sealed class BattleTests : ServerTest
{
    readonly List<string> heard = [];
    readonly Dictionary<long, UserAttack> attacks = [];
    Player player = null!;

    public BattleTests()
    {
        hub.EvtOnBattleEnergyChanged += (balance, _) => heard.Add($"energy {balance}");
        hub.EvtOnMonsterStatusChanged += monster => heard.Add($"{monster.Status} {monster.GameLevel}");
        hub.EvtOnAttackRemoved += id => attacks.Remove(id);
        hub.EvtOnAttackChanged += attack => attacks[attack.Id] = attack;
        hub.EvtOnMonsterVictoryRewarded += (_, reward) => heard.Add($"reward {reward.ExperienceDelta}");
        hub.EvtOnPersonalMonsterVictoryRewarded += (level, _) => heard.Add($"personal reward {level}");
        hub.EvtOnMonsterEscaped += (_, stat) => heard.Add($"escaped {stat.MonsterHPLeft}");
        hub.EvtOnExperienceAmountChanged += (_, _) => heard.Add("experience");
        game.RegisterGuest(hub);
        server.Change(world => player = world.Players[0]);
        game.WaitUntil(() => heard.Contains("InactivePersonal 1"));
        heard.Clear();
    }

    long Monster => player.Monsters[0].Monster.Id;

    [Fact]
    public void A_victory_is_rewarded_before_it_is_shown_and_paid()
    {
        game.Wait(hub.StartMonsterBattle(Monster));
        var pan = attacks.Values.First(attack => attack is { AttackKind: 1 });
        Assert.Equal(["energy 90", "ActivePersonal 1"], heard);
        heard.Clear();
        for (var throws = 0; player.Fight.MonsterId != 0; throws++)
        {
            if (throws % 3 == 0) server.LetPass(16);
            game.Wait(hub.AttackMonster(Monster, pan.Id, 0));
        }
        Assert.Equal(["reward 14", "personal reward 1", "Defeated 1", "experience"], heard.SkipWhile(line => line.StartsWith("Active", StringComparison.Ordinal)));
    }
}
