namespace Server;

/// <summary>A monster, its owner's record against it, and the battle while one is fought.</summary>
public sealed class OwnedMonster
{
    public Monster Monster { get; set; } = new();

    /// <summary>Many fight it together. It keeps that until it is taken back or returns.</summary>
    public bool IsTeam { get; set; }

    /// <summary>When the battle ends, or when a defeated or escaped monster returns.</summary>
    public DateTimeOffset ReadyAt { get; set; }

    /// <summary>How often its owner has defeated it.</summary>
    public int Wins { get; set; }

    /// <summary>How often it has come back after a battle.</summary>
    public int Returns { get; set; }

    /// <summary>When its first victory of a day is rewarded again.</summary>
    public DateTimeOffset NextDailyPrizeAt { get; set; }

    /// <summary>The message that its owner's device got about its present state.</summary>
    public PushNotificationLocalization? LastNotice { get; set; }

    /// <summary>Null unless the monster is active.</summary>
    public Battle? Battle { get; set; }

    internal Victory VictoryOf(Player player) => new(player, Monster,
        !IsTeam ? GameActivityType.PersonalMonsterVictory
        : Monster.OwnerId == player.Data.Id ? GameActivityType.OwnTeamMonsterVictory
        : GameActivityType.OtherTeamMonsterVictory);
}
