using System.Text.Json;
using Server;

namespace Tests;

/// <summary>Battles that the player fights together with neighbours.</summary>
public sealed class TeamBattleTests : BattleTest
{
    const int Place = 3;

    public TeamBattleTests()
    {
        server.Do("level me 3");
        server.Change(_ =>
        {
            server.Service<Monsters>().Appear(Own(Place), asTeam: true);
            player.Data.FullPower = 130;
        });
        Flush();
    }

    Monster Monster => Own(Place).Monster;

    [Fact]
    public void Neighbours_join_one_by_one_and_take_a_good_part_of_the_hit_points()
    {
        var (shares, joined) = (new List<double>(), new HashSet<int>());
        for (var i = 0; i < 8; i++)
        {
            game.Wait(hub.StartMonsterBattle(Monster.Id));
            if (i == 0) Assert.Equal(["energy 85/100", "published InactiveTeam 3", "ActiveTeam 3", "LockedPersonal 1", "LockedPersonal 2"], Flush());
            server.LetPass(10.1);
            if (i == 0) Assert.Equal(["neighbour joined as 2", "ActiveTeam 3"], Flush().Take(2));
            joined.Add(Own(Place).Battle!.Helpers.Count);
            server.LetPass(Monster.BattleDurationSeconds);
            shares.Add(1 - (double)Monster.CurrentHP / Monster.StartHP);
            server.Change(_ => server.Service<Monsters>().Appear(Own(Place), asTeam: true));
            server.Change(_ => player.Energy.Spent = 0);
        }
        Assert.All(shares, share => Assert.InRange(share, 0.69, 1));
        Assert.Contains(1, shares);
        Assert.Contains(shares, share => share < 1);
        Assert.All(joined, count => Assert.InRange(count, 3, 5));
    }

    [Fact]
    public void News_of_the_neighbours_battles_come_by_themselves_and_hurry_no_save()
    {
        var (news, activity) = (0, server.Service<WorldActivity>());
        hub.EvtOnTeamMonsterPublished += _ => news++;
        activity.Take();
        for (var i = 0; i < 300; i++)
        {
            server.SetClock(server.Now.AddSeconds(1));
            server.Beat<NeighbourMonsters>();
            server.Beat<TeamMonsters>();
        }
        Assert.False(activity.Take());
        game.WaitUntil(() => news > 0);
    }

    [Fact]
    public void Of_too_many_calls_for_help_one_hears_those_of_players_who_are_here_or_were_last()
    {
        var (heard, friend) = (new HashSet<long>(), game.ConnectAnother());
        game.Wait(friend.RegisterGuestAccount(""));
        var friendId = game.Wait(friend.WhoAmI());
        hub.EvtOnTeamMonsterPublished += monster => heard.Add(monster.OwnerId);
        server.Change(world =>
        {
            (world.Player(friendId)!.Membership.SeenAt, world.Player(friendId)!.Monsters) = (server.Now.AddDays(-300), Calling(friendId));
            for (var id = 5000; id <= 5200; id++)
                world.Players.Add(new()
                {
                    Data = new() { Id = id }, Membership = new() { SeenAt = server.Now.AddDays(id - 5200) }, Monsters = Calling(id)
                });
        });
        server.LetPass(6);
        game.Wait(hub.WhoAmI());
        Assert.Equal((true, true, false), (heard.Contains(friendId), heard.Contains(5200), heard.Contains(5000)));

        static List<OwnedMonster> Calling(long id) =>
            [new() { Monster = new() { Id = id + 1000, OwnerId = id, Status = MonsterStatus.InactiveTeam, Published = true } }];
    }

    [Fact]
    public void Coins_are_split_by_damage_and_who_did_not_hit_gets_only_the_energy_back()
    {
        MonsterBattleRewardTotal? reward = null;
        hub.EvtOnMonsterVictoryRewarded += (_, total) => reward = total;
        foreach (var hits in (int[])[3, 0])
        {
            var (coins, spent) = (player.Data.Balance.Ingame, player.Energy.Spent);
            game.Wait(hub.StartMonsterBattle(Monster.Id));
            for (var i = 0; i < hits; i++) ThrowBest(Monster.Id);
            server.LetPass(60);
            server.Change(_ => Monster.CurrentHP = 1);
            game.WaitUntil(() =>
            {
                server.LetPass(1);
                return reward is not null;
            });
            var mine = (double)reward!.Me!.TotalDamage / Monster.StartHP;
            Assert.Equal(hits > 0, mine > 0);
            Assert.Equal(Math.Ceiling(3 * 26 * mine), reward.CommonRewards.FirstOrDefault()?.Amount.Ingame ?? 0);
            Assert.Equal(reward.CommonRewards.Sum(common => common.Amount.Ingame), player.Data.Balance.Ingame - coins);
            Assert.Equal((me, reward.Top.Length), (reward.Owner!.Id, reward.Top.Max(fighter => fighter.Order)));
            Assert.NotEqual(me, reward.LastHit!.Id);
            Assert.Equal(hits == 0, player.Energy.Spent <= spent);
            reward = null;
            server.Change(_ => server.Service<Monsters>().Appear(Own(Place), asTeam: true));
        }
    }

    [Fact]
    public void A_victory_during_an_absence_is_paid_once_and_comes_as_a_letter()
    {
        game.Wait(hub.StartMonsterBattle(Monster.Id));
        ThrowBest(Monster.Id);
        var (key, coins) = (game.Wait(hub.RegisterKey("another device")), player.Data.Balance.Ingame);
        server.Change(_ => Monster.CurrentHP = 100);
        game.Wait(hub.Logout());
        server.Restart(() => server.SetClock(server.Now.AddHours(5)));
        LogInAgain(key);
        server.LetPass(10);

        var letter = Assert.Single(player.Mailbox.Letters, letter => letter.Row == 19);
        var reward = JsonSerializer.Deserialize<MonsterBattleRewardTotal>(letter.Payload!, WireFormat.Options)!;
        Assert.Equal((me, 0f), (reward.Me!.Id, reward.AdIngameRewardFactor));
        Assert.Equal(reward.CommonRewards.Sum(common => common.Amount.Ingame), player.Data.Balance.Ingame - coins);
        Assert.Equal(0, player.Fight.MonsterId);
    }

    [Fact]
    public void Neighbours_have_four_to_eight_monsters_and_their_calls_for_help_arrive_within_seconds()
    {
        var (ids, changes) = (new HashSet<long>(), 0);
        var known = new Dictionary<long, MonsterStatus>();
        NewsOfNeighbours = 0;
        for (var i = 0; i < 300; i++)
        {
            LetPass(6, step: 2);
            Flush();
            var open = player.NeighbourMonsters.FindAll(owned => owned.Monster.Status is MonsterStatus.InactiveTeam or MonsterStatus.ActiveTeam);
            Assert.InRange(open.Count, 4, 8);
            Assert.All(open, owned => Assert.InRange(owned.Monster.GameLevel, 1, 3));
            var unchanged = open.FindAll(owned => known.GetValueOrDefault(owned.Monster.Id) == owned.Monster.Status);
            Assert.All(unchanged, owned => Assert.Equal(owned.Monster.Status, monsters[owned.Monster.Id].Status));
            changes += open.Count - unchanged.Count;
            known = open.ToDictionary(owned => owned.Monster.Id, owned => owned.Monster.Status);
            ids.UnionWith(known.Keys);
        }
        Assert.InRange(ids.Count, 4, 8);
        Assert.InRange(NewsOfNeighbours, 1, 8 * 60 + 2 * changes); // the hits of each twice a minute, and that it comes, is fought and goes
    }

    [Fact]
    public void Another_player_helps_and_both_are_rewarded()
    {
        var (friend, rewards) = (game.ConnectAnother(), new List<MonsterBattleRewardTotal>());
        game.RegisterGuest(friend);
        var friendId = game.Wait(friend.WhoAmI());
        server.Do($"level {friendId} 3");
        Refuses(ServerError.P_NoMonsterLK, friend.JoinTeamMonsterBattle(Monster.Id));

        var published = false;
        friend.EvtOnTeamMonsterPublished += monster => published |= monster.Id == Monster.Id;
        foreach (var client in (ILocalHub[])[hub, friend]) client.EvtOnMonsterVictoryRewarded += (_, reward) => rewards.Add(reward);
        game.Wait(hub.StartMonsterBattle(Monster.Id));
        server.LetPass(3);
        game.WaitUntil(() => published);
        UserAttack? pan = null;
        friend.EvtOnAttackChanged += attack => pan = attack.AttackKind == 1 ? attack : pan;
        game.Wait(friend.JoinTeamMonsterBattle(Monster.Id));
        game.Wait(friend.AttackMonster(Monster.Id, pan!.Id, 0));
        ThrowBest(Monster.Id);
        server.Change(_ => Monster.CurrentHP = 1);
        game.Wait(friend.AttackMonster(Monster.Id, pan.Id, 0));
        game.WaitUntil(() => rewards.Count == 2);
        Assert.Equal([me, friendId], rewards.Select(reward => reward.Me!.Id).Order());
        Assert.All(rewards, reward => Assert.Equal((me, friendId), (reward.Owner!.Id, reward.LastHit!.Id)));
    }

    [Fact]
    public void The_player_helps_a_neighbour()
    {
        var running = Wait(() => player.NeighbourMonsters.Find(owned => owned is { Battle: not null } && owned.ReadyAt > server.Now.AddSeconds(60)));
        var waiting = Wait(() => player.NeighbourMonsters.Find(owned => owned.Monster.Status == MonsterStatus.InactiveTeam));
        Flush();
        Refuses(ServerError.P_NoMonsterLK, hub.StartMonsterBattle(waiting.Monster.Id));
        Refuses(ServerError.P_CannotBattleMonsterLK, hub.JoinTeamMonsterBattle(waiting.Monster.Id));
        game.Wait(hub.JoinTeamMonsterBattle(running.Monster.Id));
        string[] joined = [$"I joined as {running.Battle!.Fighters.Count}", $"ActiveTeam {running.Monster.GameLevel}"];
        Assert.Equal(["energy 85/100", .. joined, "LockedPersonal 1", "LockedPersonal 2"], Flush());
        Refuses(ServerError.P_CurrentUserInTeamBattle, hub.JoinTeamMonsterBattle(running.Monster.Id));
        ThrowBest(running.Monster.Id);

        LogInAgain(game.Wait(hub.RegisterKey("another device")));
        Assert.Equal(joined, heard.TakeLast(2));
        heard.Clear();
        server.Change(_ => running.Monster.CurrentHP = 1);
        ThrowBest(running.Monster.Id);
        Assert.Contains($"Defeated {running.Monster.GameLevel}", Flush());
        Assert.Equal(1.5 * running.Monster.GameLevel, player.Data.ActivityValue);

        OwnedMonster Wait(Func<OwnedMonster?> find)
        {
            while (find() is null) server.LetPass(1);
            return find()!;
        }
    }
}
