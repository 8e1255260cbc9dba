namespace Game;

/// <summary>One player's share of the last party. A tap asks for a visit. Hidden while it has no player.</summary>
public sealed class TopListItemEntry(RatingEntryParts parts) : GeneralEntityButton<TopListItem?, TopListItemEntry>
{
    public required UIMultiCurrencyControl shareSumDisplay { get; init; }

    protected override void Created()
    {
        button = parts.Button;
        base.Created();
    }

    public override void Setup(TopListItem? item)
    {
        base.Setup(item);
        parts.Button.Click.RemoveAllListeners();
        parts.Hider.SetGOActive(item is not null);
        parts.Item.Create(item?.Class1Item);
        shareSumDisplay.Setup(item?.LastPrizeShare ?? new());
        if (item is null) return;
        parts.Place.Content = $"{item.Order}";
        parts.Name.Content = Term.Plain(item.Nick);
        parts.Background.Color = RatingColorSettings.ColorFor(item.UserId);
        parts.Button.Click.AddListener(ViewTopRoom);
    }

    void ViewTopRoom() => Events<DragonRewardEvents>().ViewTopRoom?.Invoke(trackableItem!.UserId);
}

/// <summary>One player's activity for the coming party. A tap asks for a visit. Hidden while it has no player.</summary>
public sealed class ActivityRatingEntry(RatingEntryParts parts) : GeneralEntityButton<RatingInfo?, ActivityRatingEntry>
{
    protected override void Created()
    {
        button = parts.Button;
        base.Created();
    }

    public override void Setup(RatingInfo? rating)
    {
        base.Setup(rating);
        parts.Hider.SetGOActive(rating is not null);
        parts.Item.Create(rating?.Class1Item);
        if (rating is null) return;
        if (rating.Class1Item is null) Debug.Log(this, $"rating.Class1Item for user {rating.UserId} is null");
        parts.Place.Content = $"{rating.Rating}";
        parts.Name.Content = Term.Plain(rating.Name);
        parts.Amount.Content = Numbers.Write(rating.ActivityValue, "0.##");
        parts.Background.Color = RatingColorSettings.ColorFor(rating.UserId);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (trackableItem is { } rating) Events<DragonRewardEvents>().ViewTopRoom?.Invoke(rating.UserId);
    }
}
