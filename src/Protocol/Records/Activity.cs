namespace RPC;

/// <summary>One action of the player that earned activity points for the prize party.</summary>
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

/// <summary>The largest shares of the last prize party, and the player's own.</summary>
public sealed class TopShareListInfo
{
    public TopListItem[] Top { get; set; } = [];
    public TopListItem My { get; set; } = new();
}
