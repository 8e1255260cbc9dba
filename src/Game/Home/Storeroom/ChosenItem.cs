namespace Game;

/// <summary>Shows the list's selected item enlarged, with its buttons. The object is inactive while no item is selected.</summary>
public sealed class ChosenItem<TCell> : GameComponent where TCell : GeneralEntityButton<Item?, TCell>
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }
    public required Text itemNameText { get; init; }
    public required Text itemClassText { get; init; }

    /// <summary>Shows the power that the item adds to the room.</summary>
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
