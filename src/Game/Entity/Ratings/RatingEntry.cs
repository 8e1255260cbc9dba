using SkiaSharp;

namespace Game;

/// <summary>One player in the rating of all rooms. A tap asks for a visit. Hidden while it has no player.</summary>
public sealed class RatingEntry : GeneralEntityButton<RatingInfo?, RatingEntry>
{
    public required GameObjectHider hider { get; init; }
    public required EntityPresentationItemUI entityPresentationItemUI { get; init; }
    public required Text ratingText { get; init; }
    public required Text nameText { get; init; }
    public required Text powerText { get; init; }

    /// <summary>Tinted by whether the entry shows the own player.</summary>
    public required Frame[] backgrounds { get; init; }

    public override void Setup(RatingInfo? info)
    {
        base.Setup(info);
        hider.SetGOActive(info is not null);
        entityPresentationItemUI.Create(info?.Class1Item);
        if (info is null) return;
        ratingText.Content = $"{info.Rating}";
        nameText.Content = Term.Plain(info.Name);
        powerText.Content = Power.Short(info.FullPower);
        foreach (var background in backgrounds) background.Color = RatingColorSettings.ColorFor(info.UserId);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        Events<RatingScreenEvents>().RatingEntrySelected?.Invoke(trackableItem);
        if (trackableItem is { } info) Events<RatingScreenEvents>().ExplorePlayerRoom?.Invoke(info.UserId);
    }
}

/// <summary>The tints of rating entries.</summary>
public sealed class RatingColorSettings : SettingsTemplate
{
    public SKColor HomeUserColor { get; init; } = new(255, 214, 120);
    public SKColor OtherUserColor { get; init; } = SKColors.White;

    public static SKColor ColorFor(long? userId)
    {
        if (EVGlobal.Instance.Get<HomeAccountDataProvider>().Data is not { } account) return SKColors.White;
        return Of(isOwn: userId == account.Id);
    }

    public static SKColor Of(bool isOwn)
    {
        var colors = EVGlobal.Instance.Get<UniversalSOProvider>().Get<RatingColorSettings>();
        return isOwn ? colors.HomeUserColor : colors.OtherUserColor;
    }
}
