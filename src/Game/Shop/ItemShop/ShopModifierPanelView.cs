namespace Game;

/// <summary>The shop's modifier page: the list of offers and a large view of the selected one.</summary>
static class ShopModifierPanelView
{
    static readonly (double Factor, MultiCurrency Price)[] SampleOffers =
    [
        (1.1, new() { Ingame = 40 }), (1.2, new() { Ingame = 160 }), (1.3, new() { Ingame = 400 }),
        (1.3, new() { Ingame = 1200 }), (1.5, new() { Premium = 8 }), (2, new() { Premium = 12 })
    ];

    public static SceneObject Build() => Build(out _);

    public static SceneObject Build(out ShopModifierPanelScrollView list) =>
        Box("ShopModifierPanel").Fill()
        [
            ScrollGrid(3, 254, 316).Fill(46, 146, 478, 60)
            [
                new ShopModifierPanelScrollView().As(out list),
                new Samples(shelf =>
                {
                    var offers = shelf.Get<ShopModifierPanelScrollView>();
                    offers.SetupInner(SampleOffers.Select(Sample));
                    offers.SelectAt(1);
                }),
                WhenEmpty(Terms.Screens.ShopWindow_EmptyText)
            ],
            LargeView()
        ];

    static SceneObject LargeView()
    {
        var buy = PriceButton(Terms.Screens.ShopWindow_BuyButton, "")
            [new PriceAndBuyButton().As(out var price), new ShopModifierPurchaseButton(), new ShopModifierBuyButtonActivator()];
        return ShopOfferView.Large(new EntityPresentationStoreItemModifierUI().As(out var picture), buy, out var parts)
        [
            new ShopModifierLargeView
            {
                uiStoreItemModifierPresentation = picture,
                durationText = parts.kind,
                kindName = parts.name,
                powerValue = parts.power,
                purchaseButton = price
            }
        ];
    }

    static StoreItemModifier Sample((double Factor, MultiCurrency Price) offer, int number) =>
        new() { Kind = (ushort)(number + 1), PowerDelta = new(offer.Factor, new()), Duration = new(8, null), Price = offer.Price };
}
