namespace RPC;

/// <summary>A player's place in a rating.</summary>
public sealed class RatingInfo
{
    public long UserId { get; set; }
    public string Name { get; set; } = "";
    public double FullPower { get; set; }

    /// <summary>The player's rank, counted from 1.</summary>
    public long Rating { get; set; }

    public Item? Class1Item { get; set; }
    public double ActivityValue { get; set; }
}

/// <summary>A player's entry in a ranked list.</summary>
public sealed class TopListItem
{
    public long UserId { get; set; }
    public int Order { get; set; }
    public Item? Class1Item { get; set; }
    public MultiCurrency LastPrizeShare { get; set; } = new();
    public string Nick { get; set; } = "";
    public double Power { get; set; }
}
