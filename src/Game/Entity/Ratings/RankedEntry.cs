namespace Game;

/// <summary>An entry of a rating whose parts <see cref="RatingEntryView"/> has built. Hidden while it has no player.</summary>
public abstract class RankedEntry<TRanked, TEntry>(RatingEntryParts parts) : GeneralEntityButton<TRanked?, TEntry>
    where TRanked : class where TEntry : RankedEntry<TRanked, TEntry>
{
    protected RatingEntryParts Parts { get; } = parts;

    protected override void Created()
    {
        button = Parts.Button;
        base.Created();
    }

    public override void Setup(TRanked? ranked)
    {
        base.Setup(ranked);
        Parts.Hider.SetGOActive(ranked is not null);
        var (userId, place, name, item) = ranked is null ? default : Describe(ranked);
        Parts.Item.Create(item);
        if (ranked is null) return;
        Parts.Place.Content = $"{place}";
        Parts.Name.Content = Term.Plain(name);
        Parts.Background.Color = RatingColorSettings.ColorFor(userId);
    }

    protected abstract (long UserId, long Place, string Name, Item? Item) Describe(TRanked ranked);
}
