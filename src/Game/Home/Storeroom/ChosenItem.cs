namespace Game;

/// <summary>Shows the selected thing of a list large, together with whatever can be done with it. Without one its object is not there.</summary>
public sealed class ChosenItem<TCell> : GameComponent where TCell : GeneralEntityButton<Item?, TCell>
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }
    public required Text itemNameText { get; init; }
    public required Text itemClassText { get; init; }

    /// <summary>What it adds to the room.</summary>
    public required Text Power { get; init; }

    protected override void Created()
    {
        Events<GeneralEntityButtonEvents<Item?, TCell>>().TrackableItemSelected += Show;
        Show(null);
    }

    void Show(Item? item)
    {
        Owner.Active = item is not null;
        uiItemPresentation.Create(item);
        (itemNameText.Content, itemClassText.Content) = (item?.Name ?? "", item?.ClassName ?? "");
        Power.Content = $"{{power}} +{item?.Power.Full.Value:0}";
    }
}
