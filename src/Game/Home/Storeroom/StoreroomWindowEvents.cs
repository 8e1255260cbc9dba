namespace Game;

public sealed class StoreroomWindowEvents : IEventProvider
{
    [AudioBinding] public EVEvent? OpenStoreroomWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? CloseStoreroomWindow;

    public EVEvent<Item>? StoreroomItemSelected;
    public EVEvent<Item>? ReceivedItemSelected;

    // The buttons beside the list. The selected cell handles those that concern an item.
    public EVEvent? SellItemButtonClicked;
    [AudioBinding] public EVEvent? MoveItemToLoungeButtonClicked;
    [AudioBinding] public EVEvent? WithdrawItemButtonClicked;
    [AudioBinding] public EVEvent? AddStoreroomCell;

    // Requests that StoreroomItemHandler sends to the server.
    public EVEvent<Item>? SellItem;
    public EVEvent<Item>? MoveItemToLounge;

    public EVEvent<bool>? SetButtonInterfaceActive;
    public EVEvent<bool>? SetReceivedItemsTabActive;
    public EVEvent<bool>? SetStoreroomNotifierActive;
}

public sealed class SellItemButton() : EventButton<StoreroomWindowEvents>(storeroom => storeroom.SellItemButtonClicked?.Invoke());

public sealed class MoveToLoungeButton() : EventButton<StoreroomWindowEvents>(storeroom => storeroom.MoveItemToLoungeButtonClicked?.Invoke());

public sealed class AddStoreroomCellButton() : EventButton<StoreroomWindowEvents>(storeroom => storeroom.AddStoreroomCell?.Invoke());

public sealed class WithdrawItemButton() : EventButton<StoreroomWindowEvents>(storeroom => storeroom.WithdrawItemButtonClicked?.Invoke());
