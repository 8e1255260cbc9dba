using Server;

namespace Tests;

/// <summary>Battles against the player's own monsters.</summary>
public sealed class PersonalBattleTests : BattleTest
{
    [Fact]
    public void A_victory_is_rewarded_before_it_is_shown_and_paid()
    {
        game.Wait(hub.StartMonsterBattle(Own().Monster.Id));
        Assert.Equal(["energy 90/100", "ActivePersonal 1"], Flush());
        var promised = game.Wait(hub.GetMonsterPreReward(Own().Monster.Id));
        var balance = player.Data.Balance;
        Win();
        Assert.Equal(["reward 14", "personal reward 1", "Defeated 1", "experience"], Flush().TakeLast(4));
        Assert.Equal((14, 1, 1), (promised.CommonRewards.Single().Amount.Ingame, promised.ExtraCurrencyReward.Premium, promised.ActivityReward));
        var gain = player.Data.Balance - balance;
        Assert.Equal((14, 1, 1), (gain.Ingame, gain.Premium, player.Data.ActivityValue));
        Assert.Contains(player.Mailbox.Letters, letter => letter.Row == 15); // from the first guest
        Assert.Equal(0, game.Wait(hub.GetMonsterPreReward(Own().Monster.Id)).ExtraCurrencyReward.Premium); // no second gem that day

        var video = $"watched ExtraBattleReward userid={me} monsterid={Own().Monster.Id}";
        Assert.Equal("rewarded", server.Do(video));
        Assert.Equal(14 + 7, player.Data.Balance.Ingame - balance.Ingame);
        Assert.Contains("$REASON", server.Do(video));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_monster_escapes_when_time_is_over_or_the_player_gives_up(bool givesUp)
    {
        server.Do("level me 2");
        Flush();
        game.Wait(hub.StartMonsterBattle(Own().Monster.Id));
        Assert.Equal(["energy 90/100", "ActivePersonal 1", "LockedPersonal 2"], Flush());
        Refuses(ServerError.P_CurrentUserInTeamBattle, hub.StartMonsterBattle(Own(2).Monster.Id));
        if (givesUp) Assert.True(game.Wait(hub.ForceMonsterEscape(Own().Monster.Id)));
        else
        {
            game.Wait(hub.AttackMonster(Own().Monster.Id, Attack(1).Id, 0));
            Flush();
            server.LetPass(76);
        }
        Assert.Equal(
            [givesUp ? "escaped with 90, None" : "escaped with 80, MonsterDefeat", "Escaped 1", "InactivePersonal 2"],
            Flush().Where(line => !line.StartsWith("energy", StringComparison.Ordinal)));
        Assert.False(game.Wait(hub.ForceMonsterEscape(Own().Monster.Id)));
        server.LetPass(31);
        Assert.Equal(["InactivePersonal 1"], Flush());
    }

    [Fact]
    public void A_battle_goes_on_after_a_restart()
    {
        game.Wait(hub.StartMonsterBattle(Own().Monster.Id));
        for (var i = 0; i < 3; i++) game.Wait(hub.AttackMonster(Own().Monster.Id, Attack(1).Id, 0));
        var key = game.Wait(hub.RegisterKey("another device"));
        server.Restart();
        server.LetPass(6);
        LogInAgain(key);
        var monster = monsters[Own().Monster.Id];
        Assert.Equal((MonsterStatus.ActivePersonal, 60, 69), (monster.Status, monster.CurrentHP, monster.ReadyAfter));
        Assert.Equal((1, 4), (Attack(1).Amount, Attack(1).ReadyAfter));
    }

    [Fact]
    public void The_card_shows_the_damage_that_lands_also_after_power_has_changed()
    {
        server.Do("level me 2");
        game.Wait(hub.StartMonsterBattle(Own(2).Monster.Id));
        server.Do("give me 1000 0 0");
        foreach (var powerChange in (Action[])[() => { }, () => game.Wait(hub.UpgradeItemLevel(player.Cauldron()!.Id))])
        {
            powerChange();
            game.Wait(hub.WhoAmI());
            var (before, shown) = (Own(2).Monster.CurrentHP, Attack(2).DirectDamage);
            Assert.Equal((int)Math.Round(12 * (1 + player.Data.FullPower / 100)), shown);
            game.Wait(hub.AttackMonster(Own(2).Monster.Id, Attack(2).Id, 0));
            Assert.Equal(shown, before - Own(2).Monster.CurrentHP);
        }
        Assert.Equal(11 + 9, attacks.Count);
    }

    [Fact]
    public void What_cannot_be_thrown_is_refused_and_kept()
    {
        server.Do("level me 2");
        var (first, second) = (Own().Monster.Id, Own(2).Monster.Id);
        Refuses(ServerError.P_NoActivePersonalMonsterLK, hub.AttackMonster(first, Attack(14).Id, 0));
        game.Wait(hub.StartMonsterBattle(second));
        var former = Attack(1).Id;
        game.Wait(hub.ForceMonsterEscape(second));
        game.Wait(hub.StartMonsterBattle(first));
        game.Wait(hub.WhoAmI());

        Refuses(ServerError.P_NoMonsterLK, hub.AttackMonster(7, Attack(1).Id, 0));
        Refuses(ServerError.P_NoActivePersonalMonsterLK, hub.AttackMonster(second, Attack(1).Id, 0));
        Refuses(ServerError.P_NoAvailableAttackChargesLK, hub.AttackMonster(first, former, 0));
        Refuses(ServerError.P_InaccessibleAttackLK, hub.AttackMonster(first, Attack(9).Id, 0));
        Refuses(ServerError.P_NoPotionLK, hub.AttackMonster(first, Attack(3).Id, 0));
        server.Change(_ => player.Data.Potions.Add(new() { Id = 5, Power = new() { Value = 7 }, AppliedToCauldron = true }));
        Refuses(ServerError.P_PotionAlreadyAppliedToCauldronLK, hub.AttackMonster(first, Attack(3).Id, 5));
        for (var i = 0; i < 3; i++) game.Wait(hub.AttackMonster(first, Attack(1).Id, 0));
        Refuses(ServerError.P_NoAvailableAttackChargesLK, hub.AttackMonster(first, Attack(1).Id, 0));

        server.Change(_ => player.Data.Potions[0].AppliedToCauldron = false);
        var before = Own().Monster.CurrentHP;
        game.Wait(hub.AttackMonster(first, Attack(3).Id, 5));
        Assert.Equal((14, 0), (before - Own().Monster.CurrentHP, player.Data.Potions.Count));
        Refuses(ServerError.P_InsufficientBattleEnergyLK, StartWithout(energy: 9));

        Task StartWithout(int energy)
        {
            game.Wait(hub.ForceMonsterEscape(first));
            server.Change(_ => player.Energy.Spent = 100 - energy);
            server.LetPass(31);
            return hub.StartMonsterBattle(first);
        }
    }

    [Fact]
    public void Monsters_grow_with_the_wins_and_every_third_return_from_place_3_on_is_a_team_monster()
    {
        server.Do("level me 3");
        foreach (var place in (int[])[1, 3])
        {
            for (var i = 0; i < 3; i++)
            {
                game.Wait(hub.StartMonsterBattle(Own(place).Monster.Id));
                server.Change(_ => Own(place).Monster.CurrentHP = 1);
                Win(place);
                server.LetPass(61);
            }
            Assert.Equal(2, Own(place).Monster.MonsterLevel);
        }
        Assert.Equal((97, MonsterStatus.InactivePersonal), (Own().Monster.StartHP, Own().Monster.Status));
        var (monster, team) = (Own(3).Monster, Own(3).Monster.StartHP);
        Assert.Equal(MonsterStatus.InactiveTeam, monster.Status);
        Flush();

        Assert.True(game.Wait(hub.PublishTeamMonster(monster.Id)));
        Assert.True(game.Wait(hub.TurnTeamMonsterToPersonal(monster.Id)));
        Assert.Equal(["published InactiveTeam 3", "withdrawn 3", "InactivePersonal 3"], Flush());
        Assert.Equal(team, 3 * monster.StartHP, 2d);
    }

    void Win(int gameLevel = 1)
    {
        var monster = Own(gameLevel).Monster;
        while (monster.Status == MonsterStatus.ActivePersonal)
            if (!ThrowBest(monster.Id)) server.LetPass(1);
    }

    [Fact]
    public void A_client_may_name_the_monster_by_its_game_level()
    {
        var hp = Own().Monster.CurrentHP;
        Refuses(ServerError.P_NoMonsterLK, hub.StartPersonalMonsterBattle(2));
        Assert.True(game.Wait(hub.StartPersonalMonsterBattle(1)));
        Assert.True(game.Wait(hub.AttackPersonalMonster(1, 0)));
        Assert.InRange(Own().Monster.CurrentHP, 0, hp - 1);
        Assert.True(game.Wait(hub.ForcePersonalMonsterEscape()));
    }
}
