namespace Tests;

/// <summary>
/// A robot fights each monster at the power that a sensible player has on reaching its game level (tools/Balance). It throws the strongest charged
/// attack every 1.4 seconds, without spells and potions.
/// </summary>
public sealed class BalanceTests : BattleTest
{
    static readonly double[] PowerAtLevel = [21, 57, 113, 247, 433, 755, 1084, 1542, 1971, 2466];

    [Fact]
    public void No_battle_is_a_chore_and_all_monsters_can_be_beaten()
    {
        for (var level = 1; level <= PowerAtLevel.Length; level++)
        {
            server.Do($"level me {level}");
            server.Change(_ => player.Data.FullPower = PowerAtLevel[level - 1]);
            Assert.InRange(Fight(level), 8, level < 10 ? 40 : 50);

            server.Change(_ =>
            {
                Own(level).Wins = 1000;
                server.Service<Server.Monsters>().Appear(Own(level), asTeam: false);
            });
            Fight(level); // as strong as it can become
        }
    }

    int Fight(int level)
    {
        var monster = Own(level).Monster;
        server.Change(_ => player.Energy.Spent = 0);
        game.Wait(hub.StartMonsterBattle(monster.Id));
        var throws = 0;
        while (monster.Status == MonsterStatus.ActivePersonal)
        {
            server.LetPass(1.4);
            if (ThrowBest(monster.Id)) throws++;
        }
        Assert.Equal(MonsterStatus.Defeated, monster.Status);
        return throws;
    }
}
