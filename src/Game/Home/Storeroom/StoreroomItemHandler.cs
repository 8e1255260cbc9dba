namespace Game;

/// <summary>Sells a thing of the chest, puts it into the room, and buys places. All of it happens when the server says so.</summary>
public sealed class StoreroomItemHandler : GameComponent
{
    static ILocalHub Server => Service<ILocalHub>();

    protected override void Created()
    {
        Events<StoreroomWindowEvents>().AddStoreroomCell += () => ExtraCell.BuyAsync<AddStoreroomCellButtonActivator>(
            Server.GetExtraStoreroomCellPrice, Terms.UI.StoreroomWindow_AddStoreroomCellMessage,
            Server.PurchaseExtraStoreroomCell, Terms.UI.StoreroomWindow_PurchaseCellSuccessMessage).Forget("Asking for a place in the chest");
        Events<StoreroomWindowEvents>().SellItem += item => AskForSaleAsync(item).Forget("Asking what a thing brings");
        Events<StoreroomWindowEvents>().MoveItemToLounge += item => MoveAsync(item).Forget("Putting a thing into the room");
    }

    static async Task AskForSaleAsync(Item item)
    {
        if (await BusyServerCall.GetAsync(item.Special ? Server.GetSpecialItemSaleGain(item.Id) : Server.GetItemSaleGain(item.Id)) is not { } gain) return;
        Events<GlobalUIEvents>().Ask(
            Terms.UI.StoreroomWindow_SellItemMessage.With(gain.Experience.ControlFormat(), gain.Currency.ControlFormat()),
            () => SellAsync(item).Forget("Selling a thing"));
    }

    static async Task SellAsync(Item item)
    {
        var isSold = await BusyServerCall.GetAsync(item.Special ? Server.SellSpecialItem(item.Id) : Server.SellItem(item.Id));
        if (isSold) Events<GlobalUIEvents>().ShowMessage(Terms.UI.StoreroomWindow_SellItemSuccessMessage);
    }

    static Task MoveAsync(Item item) =>
        BusyServerCall.GetAsync(item.Decoration ? Server.MoveItemToDecorations(item.Id) : Server.MoveItemToLounge(item.Id));
}

public sealed class AddStoreroomCellButtonActivator : ButtonActivationController;
