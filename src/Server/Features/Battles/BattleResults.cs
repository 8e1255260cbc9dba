namespace Server;

/// <summary>Tells the players how a battle has ended, and rewards each who has hit the monster.</summary>
public sealed class BattleResults(
    Monsters monsters, VictoryPrizes prizes, BattleEnergy energy, EnergyTable energyTable, Activity activity, Letters letters,
    Accounts accounts, Push push)
    : IRules
{
    internal void Victory(OwnedMonster owned, Battle battle, List<Player> players, DateTimeOffset at)
    {
        var (monster, statistics) = (owned.Monster, new BattleStatistics(battle, owned.Monster, accounts));
        foreach (var player in players)
        {
            var victory = owned.VictoryOf(player) with
            {
                Share = (double)statistics.Of(player).TotalDamage / monster.StartHP,
                Merits = owned.IsTeam ? [.. statistics.MeritsOf(player)] : [],
            };
            if (victory.Share == 0)
            {
                Announce(new());
                energy.GiveBack(player, energyTable.TeamEnergy); // the others were too quick
            }
            else if (prizes.Pay(victory, Announce) is var reward && owned.IsTeam && !push.IsOnline(player))
                letters.Deliver(player, "Absent", payload: reward);
            monsters.UpdateLocks(player);

            // The client shows a reward only if it arrives before the monster's new status.
            void Announce(MonsterBattleRewardTotal reward)
            {
                statistics.AddTo(reward, player, at);
                if (!push.IsOnline(player)) reward.AdIngameRewardFactor = 0;
                player.Fight.ExtraReward = ExtraRewards.For(monster.Id, reward);
                push.To(player).OnMonsterVictoryRewarded(monster.Id, reward);
                if (!owned.IsTeam) push.To(player).OnPersonalMonsterVictoryRewarded(monster.GameLevel, reward);
                monsters.SendStatus(player, owned);
            }
        }
    }

    internal void Escape(OwnedMonster owned, Battle battle, List<Player> players)
    {
        var statistics = new BattleStatistics(battle, owned.Monster, accounts);
        foreach (var player in players)
        {
            var escape = statistics.Escape(player);
            if (escape.Me!.TotalDamage > 0) escape.ActivityType = GameActivityType.MonsterDefeat;
            escape.ActivityReward = activity.For(owned.Monster, escape.ActivityType);
            push.To(player).OnMonsterEscaped(owned.Monster.Id, escape);
            monsters.SendStatus(player, owned);
            activity.Book(player, escape.ActivityType, escape.ActivityReward);
            monsters.UpdateLocks(player);
        }
    }
}
