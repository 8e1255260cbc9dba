namespace Game;

/// <summary>Sells the ticket for the coming party.</summary>
partial class DragonRewardInterface
{
    public required Button buyPrizePartyTicketButton { get; init; }

    /// <summary>Shown in place of the button when the player has a ticket.</summary>
    public required SceneObject ticketNote { get; init; }

    void OnPrizeShareAvailable()
    {
        Dragon.Refresh?.Invoke();
        SetTicketPurchased(false);
    }

    void SetTicketPurchased(bool ticketPurchased) =>
        (buyPrizePartyTicketButton.Owner.Active, ticketNote.Active) = (!ticketPurchased, ticketPurchased);

    async Task OnBuyPrizePartyTicket()
    {
        Dragon.CloseDragonRewardNotificationWindow?.Invoke();
        if (await BusyServerCall.GetAsync(LocalHub.GetPrizePartyTicketPrice()) is not { } price) return;
        var question = price.IsEmpty()
            ? Terms.UI.PrizeFundWindow_GetPrizePartyTicketMessage
            : Terms.UI.PrizeFundWindow_BuyPrizePartyTicketMessage.With(price.ControlFormat());
        Events<GlobalUIEvents>().Ask(question, () => BuyAsync(price.IsEmpty()).Forget("Buying a ticket"));
    }

    static async Task BuyAsync(bool freeTicket)
    {
        var call = freeTicket ? LocalHub.PurchaseActivityPrizePartyTicket() : LocalHub.PurchasePrizePartyTicket();
        if (await BusyServerCall.TryGetAsync(call) is not { } isBought) return;
        Events<GlobalUIEvents>().ShowMessage(isBought
            ? Terms.UI.PrizeFundWindow_PrizePartyTicketSuccessMessage
            : Terms.UI.PrizeFundWindow_PrizePartyTicketFailedMessage);
    }
}
