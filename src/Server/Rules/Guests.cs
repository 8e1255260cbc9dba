namespace Server;

/// <summary>Every place has a guest who will not leave. He is there before the player first looks, and comes back whenever he has gone.</summary>
public sealed class Guests(World world, Tables tables, Push push, TimeProvider time) : IGreeting, ILevelUp, ITimed
{
    Greeting IGreeting.Turn => Greeting.Monsters;

    void IGreeting.Greet(Player player, IClient client)
    {
        Invite(player);
        foreach (var guest in player.Guests) client.OnMonsterStatusChanged(Current(player, guest));
    }

    void ILevelUp.Reached(Player player, byte level)
    {
        foreach (var guest in Invite(player)) push.To(player).OnMonsterStatusChanged(Current(player, guest));
    }

    /// <summary>Nobody else's: neighbours see only whom they were called to.</summary>
    public Monster GetMonsterStatus(Player player, long monsterId) =>
        player.Guests.Find(guest => guest.Monster.Id == monsterId) is { } guest
            ? Current(player, guest)
            : throw new Refusal(ServerError.P_NoMonsterLK);

    void ITimed.Beat()
    {
        foreach (var player in world.Players)
            foreach (var guest in player.Guests)
            {
                if (guest.Monster.Status is not (MonsterStatus.Defeated or MonsterStatus.Escaped) || guest.ReadyAt > time.GetUtcNow()) continue;
                guest.Monster.Status = MonsterStatus.InactivePersonal;
                guest.Monster.CurrentHP = guest.Monster.StartHP;
                push.To(player).OnMonsterStatusChanged(Current(player, guest));
            }
    }

    /// <summary>Into all places that are open and have none yet.</summary>
    Guest[] Invite(Player player)
    {
        Guest[] newcomers =
        [
            .. tables.Monsters
                .Where(row => row.GameLevel <= player.Data.Level && !player.Guests.Exists(guest => guest.Monster.GameLevel == row.GameLevel))
                .Select(row => Make(player, row))
        ];
        player.Guests.AddRange(newcomers);
        return newcomers;
    }

    Guest Make(Player player, MonsterRow row) => new()
    {
        Monster = new()
        {
            Id = world.NewId(),
            OwnerId = player.Data.Id,
            Kind = row.GameLevel,
            MonsterLevel = 1,
            GameLevel = row.GameLevel,
            StartHP = row.StartHP,
            CurrentHP = row.StartHP,
            BattleDurationSeconds = row.BattleDurationSeconds,
            Reward = new() { Ingame = row.Ingame },
        }
    };

    /// <summary>With the time that is left by now, and the name that the player has by now.</summary>
    Monster Current(Player player, Guest guest)
    {
        guest.Monster.ReadyAfter = time.SecondsUntil(guest.ReadyAt);
        guest.Monster.OwnerName = player.Data.Name;
        return guest.Monster;
    }
}
