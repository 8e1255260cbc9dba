namespace Game;

/// <summary>The storeroom: stored items and items received from other players.</summary>
static class StoreroomWindowView
{
    static readonly Item[] SampleItems =
    [
        Sample(1, 1), Sample(2, 1), Sample(3, 1, ItemType.Rare), Sample(5, 1), Sample(10, 3), Sample(4, 1, ItemType.Rare),
        Sample(6, 1), Sample(10, 1), Sample(1, 1, ItemType.Epic)
    ];

    public static SceneObject Build()
    {
        var window = Window();
        _ = window.Find(Terms.Screens.StoreroomWindow_ReceivedItemsTab.Name)![new ReceivedItemsTabSelectionHider()];
        return window;
    }

    static SceneObject Window() =>
        Notice(Terms.Screens.StoreroomWindow_Title, WindowSize.Large).WithBalances()
        [
            CloseButton()[new StoreroomWindowCloseButton()],
            Tabs(1240, Terms.Screens.StoreroomWindow_StoredItemsTab, Terms.Screens.StoreroomWindow_ReceivedItemsTab)
                .At(Top, 0, 66).As(out Choice tabs),
            Pages(tabs).Fill(46, 146, 46, 50)
            [
                Page("Stored")
                [
                    ScrollGrid(columns: 4, 177, 177).Fill(0, 0, 430, 104)
                    [
                        new StoreroomItemsPanelScrollView().As(out var stored),
                        new Samples(_ => stored.SetupInner([.. SampleItems, null, null, null], postSetup: () => stored.SelectAt(2)))
                    ],
                    Button(Terms.Screens.StoreroomWindow_AddStoreroomCellButton).Size(340, 84).At(BottomLeft, 14)
                        [new AddStoreroomCellButton(), new AddStoreroomCellButtonActivator(), new StoreroomInterfaceActivator()],
                    Chosen<StoreroomItemCell>()[ItemButtons().At(Bottom)],
                    Empty(Terms.Screens.StoreroomWindow_EmptyText).As(out SceneObject noStoredItems)
                ],
                Page("Received")
                [
                    ScrollGrid(columns: 4, 177, 177).Fill(0, 0, 430, 8)
                    [
                        new ReceivedItemsPanelScrollView().As(out var received),
                        new Samples(_ => received.SetupInner(SampleItems.Where(item => item.Class == ItemClass.Decoration)))
                    ],
                    Chosen<ReceivedItemCell>(),
                    Empty(Terms.Screens.StoreroomWindow_NoReceivedItemsText).As(out SceneObject noReceivedItems)
                ]
            ],
            new StoreroomWindow
            {
                storeroomItemsPanelScrollView = stored,
                receivedItemsPanelScrollView = received,
                noStoredItemMessage = noStoredItems,
                noNewVirtualItemMessage = noReceivedItems,
            },
            new Samples(_ => noStoredItems.Active = noReceivedItems.Active = false),
            new StoreroomItemHandler(),
            new StoreroomUnpacker(),
            new Samples(_ =>
            {
                noStoredItems.Active = noReceivedItems.Active = false;
                EVGlobal.Events<StoreroomWindowEvents>().SetReceivedItemsTabActive?.Invoke(true);
            })
        ];

    /// <summary>The enlarged view of the selected item.</summary>
    static SceneObject Chosen<TCell>() where TCell : GeneralEntityButton<Item?, TCell> =>
        Box("Chosen").Size(356, 650).At(BottomRight, 16)
        [
            Column(gap: 8).At(Top)
            [
                Shining(null, 270)[Box("Item").Fill()[new EntityPresentationItemUI().As(out var picture)]],
                Label("", Skin.Message, width: 356).As(out Text name),
                Label("", Skin.Quiet).As(out Text itemClass),
                PriceTag("", 230).Saying(out var power)
            ],
            new ChosenItem<TCell> { uiItemPresentation = picture, itemNameText = name, itemClassText = itemClass, power = power }
        ];

    static SceneObject ItemButtons() =>
        Column()
        [
            Row()
            [
                new StoreroomInterfaceActivator(),
                Button(Terms.Screens.StoreroomWindow_SellItemButton).Size(170, 84)[new SellItemButton()],
                Button(Terms.Screens.StoreroomWindow_WithdrawItemButton).Size(170, 84)[new WithdrawItemButton()]
            ],
            Button(Terms.Screens.StoreroomWindow_MoveToLoungeButton, Skin.Green).Size(356, 84)
                [new MoveToLoungeButton(), new MoveToLoungeButtonActivator(), new ArrowTarget(Landmark.PlaceItem)]
        ];

    /// <summary>The placeholder shown instead of the selected item while the list is empty.</summary>
    static SceneObject Empty(Term text) =>
        Column(gap: 20).At(TopRight, 16, 60).Off()[Image(Art.Ui.Creatures.Keeper, 200), Label(text, Skin.Quiet, width: 356)];

    static Item Sample(byte itemClass, ushort kind, ItemType type = ItemType.Common) =>
        new() { Class = itemClass, Kind = kind, Type = type, Power = new() { Full = new(12 * kind + 20 * (int)type, null) } };
}
