using System.Numerics;
using System.Text.Json;

namespace Tests;

/// <summary>Buying, placing, upgrading and selling items, with the mouse only.</summary>
public sealed class FurnishingTests : IDisposable
{
    const byte Cauldron = 1, Hat = 3, Keepsake = 10;

    readonly Playtester player = new();

    public FurnishingTests() => player.EnterAsGuest();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    [Fact]
    public void From_the_shop_into_the_storeroom_into_the_room_and_back()
    {
        Own(coins: 5000);
        Buy(Hat);
        player.Press<StoreroomWindowButton>();
        player.Drag(Stored(0), new(30, -30)); // anywhere in the room
        player.WaitUntil(() => InRoom(Hat) is not null && !player.The<StoreroomWindow>().Owner.IsShown);
        Assert.Empty(Account.StoreroomItems);

        player.DragTo(player.The<StoreroomDropSite>().Owner, InRoom(Hat)!);
        player.WaitUntil(() => Account.StoreroomItems.Count == 1);
        Assert.Null(InRoom(Hat));

        player.Press<StoreroomWindowButton>();
        player.DragTo(player.The<StoreroomDropSite>().Owner, Stored(0)); // dropped back on the storeroom
        player.Wait(0.5);
        player.Press<SellItemButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.UI.StoreroomWindow_SellItemSuccessMessage));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.Empty(Account.StoreroomItems);

        Assert.False(player.The<SellItemButton>().Owner.IsShown); // there is nothing left to sell
    }

    [Fact]
    public void A_double_click_does_not_take_back_what_it_has_put_into_the_room()
    {
        Own(coins: 5000);
        player.ReachLevel(3);
        var former = Account.LoungeItems.Find(item => item.Class == Cauldron)!;
        Buy(Cauldron);
        var better = Account.StoreroomItems.Find(item => item.Class == Cauldron)!;
        player.Press<StoreroomWindowButton>();
        player.PressesTwice = true;
        player.Press<MoveToLoungeButton>();
        Assert.Equal((better.Id, former.Id), (Account.LoungeItems.Find(item => item.Class == Cauldron)!.Id, Account.StoreroomItems.Single().Id));

        player.PressOnce(Stored(0));
        player.Press<MoveToLoungeButton>();
        Assert.Equal(former.Id, Account.LoungeItems.Find(item => item.Class == Cauldron)!.Id);
    }

    [Fact]
    public void Who_quickly_moves_one_thing_after_another_and_closes_the_chest_is_heard_each_time()
    {
        OpenChestWithThreeThings();
        var moves = 0;
        EVGlobal.Events<StoreroomWindowEvents>().MoveItemToLounge += _ => moves++;
        Scene.Press(player.The<MoveToLoungeButton>().Owner);
        player.Wait(0.3);
        Press(Scene.MiddleOf(Stored(1)));
        Assert.True(player.The<StoreroomItemsPanelScrollView>().entityButtonList[1].SelectedStatus);
        player.Wait(0.3);
        Scene.Press(player.The<MoveToLoungeButton>().Owner);
        Assert.Equal(2, moves);

        Press(Scene.MiddleOf(player.The<StoreroomWindowCloseButton>().Owner), seconds: 0.1); // the answer comes between press and release
        player.Wait(0.5);
        Assert.False(player.The<StoreroomWindow>().Owner.IsShown);
    }

    [Theory, InlineData(0), InlineData(30)]
    public void A_second_press_does_not_put_the_next_thing_into_the_room_even_if_the_hand_has_moved(int drift)
    {
        OpenChestWithThreeThings();
        var moves = 0;
        EVGlobal.Events<StoreroomWindowEvents>().MoveItemToLounge += _ => moves++;
        var button = Scene.MiddleOf(player.The<MoveToLoungeButton>().Owner);
        Press(button);
        Pointer.Move(button + new Vector2(drift, 0));
        player.Wait(0.15);
        Press(button + new Vector2(drift, 0));
        player.Wait(1);
        Assert.Equal(1, moves);
    }

    [Fact]
    public void What_is_chosen_in_the_chest_stays_chosen_when_something_before_it_leaves()
    {
        OpenChestWithThreeThings();
        var (first, second) = (Account.StoreroomItems[0], Account.StoreroomItems[1]);
        player.PressOnce(Stored(1));
        EVGlobal.Instance.Get<ILocalHub>().OnItemRemovedFromStoreroom(first.Id);
        player.Wait(0.5);
        Assert.Equal(second, player.The<StoreroomItemsPanelScrollView>().entityButtonList.Single(cell => cell.SelectedStatus).trackableItem);
    }

    [Fact]
    public void A_modifier_is_bought_and_applied_and_a_potion_goes_into_the_cauldron()
    {
        Own(coins: 5000, data => data.Potions = [new() { Id = 7, Level = 3, Power = new(5, new()) }]);
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            player.Press<ShopWindowButton>();
            player.Press(player.The<ShopWindow>().Owner.Find(Terms.Screens.ShopWindow_ModifiersTab.Name)!);
            player.Press(player.The<ShopModifierPanelScrollView>().entityButtonList[1].Owner);
            player.Press<ShopModifierPurchaseButton>();
            player.Press(Terms.UI.GeneralDialogs_Yes);
            player.WaitUntil(() => Account.Modifiers.Count == 1);
            EVGlobal.Events<ShopWindowEvents>().CloseShopWindow!();
            player.Wait(0.5);

            player.Press<ModifiersButton>();
            player.DragTo(InRoom(Cauldron)!, player.The<ModifierPanelScrollView>().entityButtonList[0].Owner);
            player.Press(Terms.UI.GeneralDialogs_Yes);
            player.WaitUntil(() => player.Sees(Terms.UI.GeneralDialogs_Ok));
            player.Press(Terms.UI.GeneralDialogs_Ok);

            player.Press<PotionsButton>(); // closes the modifier panel
            player.DragTo(InRoom(Cauldron)!, player.The<PotionPanelScrollView>().entityButtonList[0].Owner);
            player.Press(Terms.UI.GeneralDialogs_Yes);
            player.WaitUntil(() => player.Sees(Terms.UI.GeneralDialogs_Ok));
            player.Press(Terms.UI.GeneralDialogs_Ok);

            var cauldron = Account.LoungeItems.Find(item => item.Class == Cauldron)!;
            Assert.Equal((2, 7), ((int)cauldron.Modifiers.Single().Kind, (int)cauldron.Potions.Single().Id));
            Assert.Equal((0, 1), (Account.Modifiers.Count, Account.Potions.Count));
            Assert.Null(player.The<PotionPanelScrollView>().EntityList[0]); // the potion is used up
        });
    }

    [Fact]
    public void An_item_is_upgraded_and_extended_in_its_window()
    {
        Own(coins: 5000, data => data.LoungeItems[0].MaxLevel = 5);
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            player.Press(InRoom(Cauldron)!);
            Assert.True(player.Sees("Tin Kettle") && !player.Sees(Terms.ServerError.ItemLevelAtMax));
            for (var i = 0; i < 4; i++) player.Press<ItemLevelUpgradeActivator>();
            var cauldron = Account.LoungeItems.Find(item => item.Class == Cauldron)!;
            Assert.Equal((5, 2, 2), (cauldron.Level, cauldron.ViewLevel, cauldron.MaxViewLevel));
            Assert.True(player.Sees(Terms.ServerError.ItemLevelAtMax));

            player.Press(player.The<ItemViewLevelButton>().Owner);
            Assert.Equal(1, cauldron.ViewLevel);

            player.Press(Terms.Screens.ItemManipulationWindow_EnchantmentTab);
            var power = Math.Round(cauldron.Power.Full.Value);
            player.Press<ItemEnchantmentButtonActivator>();
            Assert.Equal(1, cauldron.EnchantementLevel);
            Assert.Contains(player.All<RewardPop>(), gain => gain.gain.Content.ToString() == $"+{Math.Round(cauldron.Power.Full.Value) - power}");

            player.Press(Terms.Screens.ItemManipulationWindow_ExtensionsTab);
            StoreItemExtension? chosen = null;
            EVGlobal.Events<ItemManipulationEvents>().StoreItemExtensionSelected += offer => chosen = offer;
            player.Press(player.The<ItemExtensionsScrollView>().entityButtonList[1].Owner);
            player.Press<BuyExtensionButtonActivator>();
            player.Press(Terms.UI.GeneralDialogs_Yes);
            player.WaitUntil(() => player.Sees(Terms.Screens.ItemManipulationWindow_ExtensionDescriptionTitle));
            Assert.Equal((2, chosen?.Kind), (cauldron.Extensions.Single().Class, cauldron.Extensions.Single().Kind));
            Assert.True(player.Sees("Tin Bell") && player.Sees(Power.Gain(cauldron.Extensions.Single().PowerDelta.Value)));
            Assert.Single(player.The<ItemViewPanel>().uiItemPresentation.Owner.AllActive<UIItemExtensionEntityInstance>());
            Assert.Single(player.The<AccountInfoWindow>().Owner.AllActive<UIItemExtensionEntityInstance>());

            player.Press<ItemManipulationWindowCloseButton>();
            player.Press(InRoom(Keepsake)!);
            player.Press(Terms.Screens.ItemManipulationWindow_ExtensionsTab);
            Assert.True(player.Sees(Terms.Screens.ItemManipulationWindow_NoExtensionsText));
            Assert.False(player.Sees(Terms.Screens.ItemManipulationWindow_ExtensionShopTitle));
        });
    }

    [Fact]
    public void An_extension_offer_does_not_outlast_its_window_or_its_slot()
    {
        var (offers, buy) = (player.The<ShopExtensionsScrollView>(), player.The<BuyExtensionButtonActivator>().Owner);
        player.Press(InRoom(Cauldron)!);
        player.Press(Terms.Screens.ItemManipulationWindow_ExtensionsTab);
        Assert.True(buy.IsShown);

        player.The<ItemExtensionsScrollView>().entityButtonList[1].TrackableItemSelected(); // no frame runs, so no answer arrives
        Assert.Equal((0, false), (offers.entityButtonList.Count, buy.Active));
        player.WaitUntil(() => buy.IsShown);

        player.Press<ItemManipulationWindowCloseButton>();
        Assert.Equal((0, false), (offers.entityButtonList.Count, buy.Active));
    }

    [Fact]
    public void Every_refusal_is_reported_and_nothing_is_lost()
    {
        Own(coins: 5000, data => data.MaxStoreroomStorage = 1);
        Buy(Hat);
        player.DragTo(player.The<StoreroomDropSite>().Owner, InRoom(Keepsake)!);
        player.WaitUntil(() => player.Sees(Terms.ServerError.NoRoomInStoreroom));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.NotNull(InRoom(Keepsake));

        Own(coins: 0);
        player.Press<StoreroomWindowButton>();
        player.Press<AddStoreroomCellButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees($"{Terms.ServerError.InsufficientFunds}\n{Terms.UI.ServerError_GrowBalance}"));
        player.Press(Terms.UI.GeneralDialogs_No);
        Assert.Single(Account.StoreroomItems);

        Own(coins: 100);
        player.Press<AddStoreroomCellButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.UI.StoreroomWindow_PurchaseCellSuccessMessage));
    }

    [Fact]
    public void A_modifier_wears_off_in_the_storeroom_as_well()
    {
        Own(coins: 5000);
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        player.Ask(hub.PurchaseModifier(1));
        player.Ask(hub.ApplyModifierToItem(Account.Modifiers[0].Id, Account.LoungeItems.Find(item => item.Class == Cauldron)!.Id));
        player.DragTo(player.The<StoreroomDropSite>().Owner, InRoom(Cauldron)!);
        player.Press<StoreroomWindowButton>();
        Assert.True(player.Sees(Power.Named(11)));

        player.Change(world => world.Players[0].ModifierExpiries[0] = world.Players[0].ModifierExpiries[0] with { EndsAt = default });
        player.WaitUntil(() => player.Sees(Power.Named(10)));
        Assert.Empty(Assert.Single(Account.StoreroomItems).Modifiers);
    }

    [Fact]
    public void The_open_storeroom_outlasts_a_new_login()
    {
        Own(coins: 5000);
        Buy(Hat);
        player.Press<StoreroomWindowButton>();
        var before = Account;
        player.Change(world => EVGlobal.Instance.Get<ILocalHub>().OnAuthorizationSuccess(Copy(world.Players[0].Data)));
        player.WaitUntil(() => Account != before);

        player.Drag(Stored(0), new(30, -30));
        player.WaitUntil(() => InRoom(Hat) is not null);

        static AccountData Copy(AccountData data) => JsonSerializer.Deserialize<AccountData>(JsonSerializer.Serialize(data))!;
    }

    static Scene Scene => EVGlobal.Instance.Owner.Scene!;
    static PointerRouter Pointer => Scene.Display.Pointer;

    void Press(Vector2 place, double seconds = 0)
    {
        Pointer.Move(place);
        Pointer.Down(place);
        player.Wait(seconds);
        Pointer.Up(place);
    }

    void OpenChestWithThreeThings()
    {
        Own(coins: 5000);
        player.ReachLevel(3);
        foreach (var _ in (int[])[1, 2, 3]) Buy(Keepsake);
        player.Press<StoreroomWindowButton>();
    }

    void Own(double coins, Action<AccountData>? more = null) => player.Change(world =>
    {
        world.Players[0].Data.Balance = new() { Ingame = coins };
        more?.Invoke(world.Players[0].Data);
    });

    void Buy(byte itemClass)
    {
        player.Press<ShopWindowButton>();
        var list = player.The<ShopItemPanelScrollView>();
        player.WaitUntil(() => list.entityButtonList.Count > 8);
        player.Press(list.entityButtonList[list.EntityList.ToList().FindIndex(offer => offer.Class == itemClass)].Owner);
        player.Press<ShopItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => Account.StoreroomItems.Exists(item => item.Class == itemClass));
        EVGlobal.Events<ShopWindowEvents>().CloseShopWindow!();
        player.Wait(0.5);
    }

    SceneObject Stored(int place) => player.The<StoreroomItemsPanelScrollView>().entityButtonList[place].Owner;

    /// <summary>The scene object of the room's item of this class.</summary>
    SceneObject? InRoom(byte itemClass) =>
        player.The<AccountPresenter>().Owner.All<WorldItemEntityInstance>().Find(item => item.GetPresenterElement<Item>()?.Class == itemClass)?.Owner;

    public void Dispose() => player.Dispose();
}
