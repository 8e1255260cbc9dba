namespace Game;

/// <summary>One player's share of the last party. A tap asks for a visit.</summary>
public sealed class TopListItemEntry(RatingEntryParts parts) : RankedEntry<TopListItem, TopListItemEntry>(parts)
{
    public required UIMultiCurrencyControl shareSumDisplay { get; init; }

    public override void Setup(TopListItem? item)
    {
        base.Setup(item);
        parts.Button.Click.RemoveAllListeners();
        shareSumDisplay.Setup(item?.LastPrizeShare ?? new());
        if (item is not null) parts.Button.Click.AddListener(ViewTopRoom);
    }

    protected override (long UserId, long Place, string Name, Item? Item) Describe(TopListItem item) =>
        (item.UserId, item.Order, item.Nick, item.Class1Item);

    void ViewTopRoom() => Events<DragonRewardEvents>().ViewTopRoom?.Invoke(trackableItem!.UserId);
}

/// <summary>One player's activity for the coming party. A tap asks for a visit.</summary>
public sealed class ActivityRatingEntry(RatingEntryParts parts) : RankedEntry<RatingInfo, ActivityRatingEntry>(parts)
{
    public override void Setup(RatingInfo? rating)
    {
        base.Setup(rating);
        if (rating is null) return;
        if (rating.Class1Item is null) Debug.Log(this, $"rating.Class1Item for user {rating.UserId} is null");
        parts.Amount.Content = Numbers.Write(rating.ActivityValue, "0.##");
    }

    protected override (long UserId, long Place, string Name, Item? Item) Describe(RatingInfo rating) =>
        (rating.UserId, rating.Rating, rating.Name, rating.Class1Item);

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (trackableItem is { } rating) Events<DragonRewardEvents>().ViewTopRoom?.Invoke(rating.UserId);
    }
}
