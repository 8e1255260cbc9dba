namespace Game;

/// <summary>Shows the list's selected item enlarged, with its buttons. The object is inactive while no item is selected.</summary>
public sealed class ChosenItem<TCell> : GameComponent where TCell : GeneralEntityButton<Item?, TCell>
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }
    public required Text itemNameText { get; init; }
    public required Text itemClassText { get; init; }

    public required Text power { get; init; }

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
        power.Content = item is null ? "" : Power.Named(item.Power.Full.Value);
    }
}
