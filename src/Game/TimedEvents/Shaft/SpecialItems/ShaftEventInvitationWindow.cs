namespace Game;

/// <summary>Offers the pickaxes that open the shaft.</summary>
public sealed class ShaftEventInvitationWindow() : EventWindow<ShaftEventInterfaceEvents>(
    (shaft, open) => shaft.OpenInvitationWindow += open, (shaft, close) => shaft.CloseInvitationWindow += close)
{
    /// <summary>The price of the first offer, which is the cheapest; null before the first invitation.</summary>
    MultiCurrency? specialItemPrice;

    /// <summary>The player has bought a pickaxe since the last invitation.</summary>
    bool specialItemPresent;

    public required Text messageText { get; init; }
    public required SpecialItemsScrollView specialItemsScrollView { get; init; }
    public required PriceAndBuyButton specialItemPurchaseButton { get; init; }

    protected override void Created()
    {
        base.Created();
        var hub = Service<ILocalHub>();
        hub.EvtOnShaftEventInvitationOnce += OnShaftEventInvitationOnce;
        hub.EvtOnShaftEventCollapseTimerSet += (_, _, _, _) => specialItemPresent = true;
        Events<ShaftEventInterfaceEvents>().SpecialItemSelected += item => specialItemPurchaseButton.Setup(item?.Price);
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            specialItemPresent = false;
            Close();
        };
        Events<TestButtonEvents>().TestShaftEventInvitation += (_, specialItems) =>
        {
            specialItemsScrollView.Setup(specialItems);
            Events<ShaftEventInterfaceEvents>().OpenInvitationWindow?.Invoke();
        };
    }

    protected override void Open()
    {
        if (!Element.IsVisible)
        {
            Debug.Log(this, "Open invitation window", "OnOpenInvitationWindow");
            base.Open();
        }
        SetupMessage();
    }

    void OnShaftEventInvitationOnce(long eventId, StoreItem[] specialItems, bool invitationSent)
    {
        specialItemPresent = false;
        specialItemsScrollView.Setup(specialItems);
        if (specialItems is [var first, ..]) specialItemPrice = new(first.Price);
    }

    /// <summary>Tells who has hardly enough gems that more may be needed.</summary>
    void SetupMessage()
    {
        var balance = Service<HomeAccountDataProvider>().Data?.Balance.Premium;
        messageText.Content = !specialItemPresent && specialItemPrice?.Premium >= balance
            ? Terms.UI.ShaftEventMessage_Message4
            : Terms.UI.ShaftEventMessage_Message5;
        Debug.Log(this, $"message text set to \"{messageText.Content}\"");
    }
}

/// <summary>Lists the pickaxes for sale.</summary>
public sealed class SpecialItemsScrollView()
    : GeneralEntityScrollView<StoreItem[], StoreItem, SpecialShopItemButton>(offers => offers.OrderBy(offer => offer.Class));

/// <summary>A pickaxe for sale.</summary>
public sealed class SpecialShopItemButton : GeneralEntityButton<StoreItem, SpecialShopItemButton>
{
    /// <summary>The background card, coloured by the item's rarity.</summary>
    public required Frame card { get; init; }
    public required EntityPresentationStoreItemUI uiStoreItemPresentation { get; init; }
    public required Text nameText { get; init; }
    public required UIMultiCurrencyControl priceDisplay { get; init; }

    static ShaftEventInterfaceEvents Shaft => Events<ShaftEventInterfaceEvents>();

    public override void Setup(StoreItem offer)
    {
        base.Setup(offer);
        card.Look = Skin.Card(offer.Rarity);
        uiStoreItemPresentation.Create(offer);
        nameText.Content = offer.Name;
        priceDisplay.Setup(offer.Price);
    }

    protected override void SubscribeTrackableItemSelected()
    {
        base.SubscribeTrackableItemSelected();
        Shaft.SpecialItemPurchaseButtonClicked += OnSpecialItemPurchaseButtonClicked;
    }

    protected override void UnsubscribeTrackableItemSelected()
    {
        base.UnsubscribeTrackableItemSelected();
        Shaft.SpecialItemPurchaseButtonClicked -= OnSpecialItemPurchaseButtonClicked;
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        Shaft.SpecialItemSelected?.Invoke(trackableItem);
    }

    void OnSpecialItemPurchaseButtonClicked()
    {
        if (SelectedStatus) Shaft.BuySpecialItem?.Invoke(trackableItem);
    }
}

public sealed class SpecialItemPurchaseButton()
    : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.SpecialItemPurchaseButtonClicked?.Invoke());

public sealed class ShaftInvitationWindowCloseButton()
    : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.AskCloseInvitationWindow?.Invoke());
