/*
 * Fetches the rare items with one server call and sorts them by class. The selection key has no
 * effect, since GetEntityListAsync ignores it. Selecting an entry raises two events for the
 * legends window: one opens the details panel, the other fills it.
 */
namespace Game;

using Utility.Linq;

/// <summary>Lists everybody's rare items by class.</summary>
public sealed class LegendsWallScrollView() : GeneralEntityScrollView<byte, RareItem, LegendsWallItemButton>
{
    public override async Task<IEnumerable<RareItem>?> GetEntityListAsync(byte unused) =>
        await BusyServerCall.GetAsync(LocalHub.GetUncommonItems());

    protected override List<RareItem> BuildEntityList(IEnumerable<RareItem>? list) => [.. list.OrderBy(item => item.Class)];
}

/// <summary>A rare item. Selecting it, also by filling the list, shows its details.</summary>
public sealed class LegendsWallItemButton : GeneralEntityButton<RareItem, LegendsWallItemButton>
{
    public required EntityPresentationRareItemUI uiRareItemPresentation { get; init; }

    /// <summary>Coloured by the item's rarity.</summary>
    public required Frame card { get; init; }

    public RareItem? rareItem { get; private set; }

    public override void Setup(RareItem item)
    {
        base.Setup(item);
        rareItem = item;
        card.Look = Skin.Card(item.Rarity);
        uiRareItemPresentation.Create(item);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        Events<LegendsWallWindowEvents>().OpenLegendsDetailsPanel?.Invoke();
        // Raised even while the panel is sliding, when the window ignores the request to open it,
        // so the details still follow the selection.
        if (rareItem is not null) Events<LegendsWallWindowEvents>().SetupLegendsDetailsPanel?.Invoke(rareItem);
    }
}
