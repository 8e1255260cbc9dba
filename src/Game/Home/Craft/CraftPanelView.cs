/*
 * Builds the craft screen: the room picture behind, and on it a window with three tabs, a receipt
 * page for each and the player's materials. ReceiptsPanelView makes the pages, each from a list
 * and a panel for its kind of receipt. CraftPanel then gets the pages, the inventory list and the
 * room picture, while CraftGameContext gets the window as its related element.
 */
namespace Game;

/// <summary>The craft screen, in front of a picture of the player's room.</summary>
static class CraftPanelView
{
    /// <summary>
    /// The tab names, the pages and receiptPanels all keep the order items, spells, materials.
    /// CraftPanel picks a page by its index in receiptPanels, so a new order here changes which
    /// page a caller's argument opens.
    /// </summary>
    public static SceneObject Build() =>
        Screen("Craft")
        [
            Land(Art.Find("Visuals/Rooms/Sprites/1")).As(out Image room),
            Canvas(Layer.Screens)
            [
                Notice(Terms.Screens.CraftPanel_Title, WindowSize.Full)
                [
                    CloseButton()[new CloseCraftButton()],
                    HelpLeaf(),
                    Tabs(616, Terms.Screens.CraftPanel_ItemsTab, Terms.Screens.CraftPanel_SpellsTab, Terms.Screens.CraftPanel_MaterialsTab)
                        .At(TopLeft, 720, 70).As(out Choice tabs),
                    Label(Terms.Screens.CraftPanel_InventoryTitle, Skin.Heading, width: 130).At(BottomLeft, 64, 84),
                    MaterialsView.Build(columns: 9, cellWidth: 149).At(BottomRight, 84, 50).As(out CollectGamePanelScrollView inventory)
                        [Label(Terms.Screens.CraftPanel_NoMaterialsText, Skin.Quiet, width: 900).At(Middle)[new EmptyListNote()]],
                    Pages(tabs)
                    [
                        ReceiptsPanelView.Build(new ItemReceiptScrollView(),
                            (list, page) => new ItemReceiptsPanel { receiptScrollView = list, page = page }).As(out ItemReceiptsPanel items),
                        ReceiptsPanelView.Build(new SpellReceiptScrollView(),
                            (list, page) => new SpellReceiptsPanel { receiptScrollView = list, page = page }).As(out SpellReceiptsPanel spells),
                        ReceiptsPanelView.Build(new MaterialReceiptScrollView(),
                            (list, page) => new MaterialReceiptsPanel { receiptScrollView = list, page = page })
                            .As(out MaterialReceiptsPanel materials)
                    ]
                ].As(out WindowElement window)
            ],
            new CraftPanel { room = room, materialsInventoryScrollView = inventory, receiptPanels = [items, spells, materials] },
            new CraftGameContext { contextSet = new() { relatedElements = [new(window)], requiresInterscreen = false } },
            new Samples(_ =>
            {
                // The materials come first, since entries such as ChosenIngredientEntry compare
                // amounts with the inventory while they are set up. The lists are then filled
                // directly, without a server request or the filter.
                EVGlobal.Instance.Get<ILocalHub>().OnMaterialsChanged(SampleReceipts.Owned);
                items.receiptScrollView.Setup(SampleReceipts.Items);
                spells.receiptScrollView.Setup(SampleReceipts.Spells);
                materials.receiptScrollView.Setup(SampleReceipts.Materials);
            })
        ];
}
