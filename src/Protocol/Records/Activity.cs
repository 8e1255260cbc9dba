namespace RPC;

/// <summary>Something that the player did and that counts at the dragon's party.</summary>
public sealed class GameActivityStats
{
    public long Id { get; set; }
    public DateTime Timestamp { get; set; }
    public GameActivityType ActivityType { get; set; }
    public double ActivityGain { get; set; }
}

public sealed class GameActivityRules
{
    public MonsterVictory MonsterVictoryRules { get; set; } = new();

    public sealed class MonsterVictory
    {
        public double OwnTeamVictoryFactor { get; set; }
        public double OtherTeamVictoryFactor { get; set; }
        public double PersonalVictoryFactor { get; set; }
        public double DefeatFactor { get; set; }
    }
}

public sealed class ActivityRatingInfo
{
    public RatingInfo[] Top { get; set; } = [];
    public RatingInfo My { get; set; } = new();
    public double ActivityToHigerRatingPosition { get; set; }
}

/// <summary>Who got how much at the last party.</summary>
public sealed class TopShareListInfo
{
    public TopListItem[] Top { get; set; } = [];
    public TopListItem My { get; set; } = new();
}
