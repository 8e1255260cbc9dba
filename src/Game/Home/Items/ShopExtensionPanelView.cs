/*
 * Lays out the shop for an empty slot: the offers on the left, the enlarged picture beside them,
 * and the name, power range and price button on the right. ShopExtensionPanel receives only the
 * list, since the other parts follow StoreItemExtensionSelected by themselves. The sample offers
 * go straight into the list through SetupInner, without a request.
 */
namespace Game;

/// <summary>The item extensions on sale for an empty slot.</summary>
static class ShopExtensionPanelView
{
    /// <summary>
    /// EnlargedShopExtensionView and BuyExtensionButton find their partner component through their
    /// Owner, so each must stay in the same brackets as that partner.
    /// </summary>
    public static SceneObject Build() =>
        Paper(770, 430)
        [
            Label(Terms.Screens.ItemManipulationWindow_ExtensionShopTitle, Skin.Heading).At(TopLeft, 32, 24),
            CardGrid(1, 150, 150, gap: 20, rows: 2).At(TopLeft, 36, 80)
            [
                new ShopExtensionsScrollView().As(out var offers),
                new Samples(_ => offers.SetupInner(SampleItem.ExtensionOffers))
            ],
            Shining(null, 200).At(Left, 222, 16)[Box("Offer").Fill()[new EntityPresentationStoreItemExtensionUI(), new EnlargedShopExtensionView()]],
            Column(gap: 32).At(Right, 32, 10)
            [
                NameAndPower(),
                PriceButton(Terms.Screens.ItemManipulationWindow_BuyExtensionButton, "", 290)
                    [new BuyExtensionButtonActivator(), new PriceAndBuyButton(), new BuyExtensionButton()]
            ],
            new ShopExtensionPanel { shopExtensionsScrollView = offers }
        ];

    /// <summary>
    /// The background component hides its Owner, so it sits directly in this column and hides name
    /// and range together. The plus signs are separate labels because it writes numbers only.
    /// </summary>
    static SceneObject NameAndPower() =>
        Column(gap: 12)
        [
            Label("", Skin.Message, width: 290).As(out Text name),
            Row(gap: 8)
            [
                Row(gap: 0)[Label("{power}  +", Skin.Message), Label("", Skin.Message).As(out Text low)],
                Label(Terms.Screens.ItemManipulationWindow_PowerRangeLabel, Skin.Message),
                Row(gap: 0)[Label("+", Skin.Message), Label("", Skin.Message).As(out Text high)]
            ],
            new ShopExtensionPanelBackground { extensionNameText = name, lowPowerRangeText = low, hiPowerRangeText = high }
        ];
}
