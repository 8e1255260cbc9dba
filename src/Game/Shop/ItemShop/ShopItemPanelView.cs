namespace Game;

/// <summary>The shop's item page: the list of offers and a large view of the selected one.</summary>
static class ShopItemPanelView
{
    static readonly int[] Prices = [80, 650, 150, 1500, 90, 420, 60, 500, 240, 2600, 320, 3400, 60, 240, 1000, 2800, 7000];
    static readonly int[] Powers = [10, 32, 12, 38, 8, 28, 6, 30, 16, 48, 18, 54, 5, 12, 26, 44, 70];

    public static SceneObject Build() => Build(out _);

    public static SceneObject Build(out ShopItemPanelScrollView list)
    {
        var page = Box("ShopItemPanel").Fill();
        return page
        [
            Button(Terms.Screens.ShopWindow_SearchFilterButton).Size(300, 70).At(TopRight, 84, 56)
            [
                Image(Art.Ui.Icons.Sieve, 50).At(Left, 20, -4),
                Badge("!").At(TopRight, -8, -10).As(out SceneObject filterMark),
                new SearchFilterButton(),
                new ShopInterfaceActivator()
            ],
            ScrollGrid(4, 188, 212).Fill(46, 146, 478, 60)
            [
                new ShopItemPanelScrollView { filterMark = filterMark }.As(out list),
                new Samples(shelf => shelf.Get<ShopItemPanelScrollView>().SetupInner(Prices.Select(SampleOffer))),
                WhenEmpty(Terms.Screens.ShopWindow_EmptyText)
            ],
            LargeView(),
            ItemClassFilterPanelView.Build(page)
        ];
    }

    static SceneObject LargeView()
    {
        var buy = PriceButton(Terms.Screens.ShopWindow_BuyButton, "")
        [
            new PriceAndBuyButton().As(out var price),
            new ShopItemPurchaseButton(),
            new ShopItemBuyButtonActivator(),
            new ArrowTarget(Landmark.Buy)
        ];
        return ShopOfferView.Large(new EntityPresentationStoreItemUI().As(out var picture), buy, out var parts)
        [
            new ShopItemLargeView
            {
                uiStoreItemPresentation = picture,
                className = parts.kind,
                kindName = parts.name,
                powerValue = parts.power,
                purchaseButton = price
            }
        ];
    }

    static StoreItem SampleOffer(int price, int number)
    {
        var (itemClass, kind) = number < 12 ? (number / 2 + 1, number % 2 + 1) : (10, number - 11);
        var power = new ItemPowerStats { Full = new() { Value = Powers[number] } };
        return new() { Class = (byte)itemClass, Kind = (ushort)kind, Level = 1, Power = power, Price = new() { Ingame = price } };
    }
}
