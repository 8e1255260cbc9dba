using System.Numerics;

namespace Game;

/// <summary>The storeroom's items, oldest first, followed by the empty cells.</summary>
public sealed class StoreroomItemsPanelScrollView : GeneralEntityScrollView<List<Item>, Item?, StoreroomItemCell>
{
    ushort maxStorage;

    public void Setup(List<Item>? items, ushort capacity)
    {
        maxStorage = capacity;
        Setup(items);
    }

    public override IEnumerable<Item?> GetEntityList(List<Item>? items) => StorageCells.Of(items ?? [], item => item.Id, maxStorage);

    protected override object? IdOf(Item? item) => item?.Id;
}

/// <summary>A storeroom cell whose item can be dragged out. The item is null for an empty cell.</summary>
public sealed class StoreroomItemCell : GenericDraggableButton<Item?, StoreroomItemCell>
{
    public required ItemCell cell { get; init; }

    static StoreroomWindowEvents Storeroom => Events<StoreroomWindowEvents>();

    protected override void Created()
    {
        base.Created();
        Storeroom.SellItemButtonClicked += () => IfSelected(item => Storeroom.SellItem?.Invoke(item));
        Storeroom.MoveItemToLoungeButtonClicked += () => IfSelected(item => Storeroom.MoveItemToLounge?.Invoke(item));
        Storeroom.WithdrawItemButtonClicked += () => IfSelected(Withdraw);
    }

    public override void Setup(Item? item)
    {
        base.Setup(item);
        cell.Show(item);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        Storeroom.StoreroomItemSelected?.Invoke(trackableItem!);
    }

    protected override void DraggingNotification(Item? item, DragPhase phase, Vector3 pointerPosition) =>
        Events<RoomEvents>().ItemDragged?.Invoke(item!, phase, pointerPosition);

    void IfSelected(Action<Item> act)
    {
        if (SelectedStatus && trackableItem is { } item) act(item);
    }

    static void Withdraw(Item item)
    {
        Storeroom.CloseStoreroomWindow?.Invoke();
        Events<WithdrawDialogEvents>().OpenWithdrawItemDialog?.Invoke(item);
    }
}

/// <summary>The items received from other players, oldest first.</summary>
public sealed class ReceivedItemsPanelScrollView()
    : GeneralEntityScrollView<List<Item>, Item?, ReceivedItemCell>(items => items.OrderBy(item => item.Id));

public sealed class ReceivedItemCell : GeneralEntityButton<Item?, ReceivedItemCell>
{
    public required ItemCell cell { get; init; }

    public override void Setup(Item? item)
    {
        base.Setup(item);
        cell.Show(item);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        Events<StoreroomWindowEvents>().ReceivedItemSelected?.Invoke(trackableItem!);
    }
}

/// <summary>Shows an item's picture on the background of its rarity, or an empty cell.</summary>
public sealed class ItemCell : GameComponent
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }
    public required Frame sheet { get; init; }

    public void Show(Item? item)
    {
        uiItemPresentation.Create(item);
        sheet.Look = item is null ? Art.Ui.Kit.Row : Skin.Card(item.Rarity);
    }
}
