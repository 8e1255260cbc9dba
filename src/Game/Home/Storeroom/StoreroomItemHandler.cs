namespace Game;

/// <summary>Asks the server to sell a storeroom item, move it to the room, or add a cell. The account changes only when the pushes arrive.</summary>
public sealed class StoreroomItemHandler : GameComponent
{
    /// <summary>
    /// Seconds, as long as a slow double click. Its second press must not move what is chosen next, such as the item that comes back in exchange.
    /// </summary>
    const float RestAfterMove = 0.5f;

    protected override void Created()
    {
        Events<StoreroomWindowEvents>().AddStoreroomCell += () => ExtraCell.BuyAsync<AddStoreroomCellButtonActivator>(
            LocalHub.GetExtraStoreroomCellPrice, Terms.UI.StoreroomWindow_AddStoreroomCellMessage,
            LocalHub.PurchaseExtraStoreroomCell, Terms.UI.StoreroomWindow_PurchaseCellSuccessMessage).Forget("Buying a storeroom cell");
        Events<StoreroomWindowEvents>().SellItem += item => AskForSaleAsync(item).Forget("Asking for an item's sale price");
        Events<StoreroomWindowEvents>().MoveItemToLounge += item => MoveAsync(item).Forget("Moving an item to the room");
    }

    static async Task AskForSaleAsync(Item item)
    {
        var call = item.Special ? LocalHub.GetSpecialItemSaleGain(item.Id) : LocalHub.GetItemSaleGain(item.Id);
        if (await BusyServerCall.GetAsync(call) is not { } gain) return;
        Events<GlobalUIEvents>().Ask(
            Terms.UI.StoreroomWindow_SellItemMessage.With(gain.Experience.ControlFormat(), gain.Currency.ControlFormat()),
            () => SellAsync(item).Forget("Selling an item"));
    }

    static async Task SellAsync(Item item)
    {
        var isSold = await BusyServerCall.GetAsync(item.Special ? LocalHub.SellSpecialItem(item.Id) : LocalHub.SellItem(item.Id));
        if (isSold) Events<GlobalUIEvents>().ShowMessage(Terms.UI.StoreroomWindow_SellItemSuccessMessage);
    }

    async Task MoveAsync(Item item)
    {
        Locked<MoveToLoungeButtonActivator>.Set(isActive: false);
        await BusyServerCall.GetAsync(item.Decoration ? LocalHub.MoveItemToDecorations(item.Id) : LocalHub.MoveItemToLounge(item.Id));
        StartRoutine(Locked<MoveToLoungeButtonActivator>.UnlockAfter(RestAfterMove));
    }
}

public sealed class MoveToLoungeButtonActivator : ButtonActivationController;

public sealed class AddStoreroomCellButtonActivator : ButtonActivationController;
