using SkiaSharp;

namespace Tests;

/// <summary>Browsing the shop: filters, selection and tabs.</summary>
public sealed class ShopTests : IDisposable
{
    readonly Playtester player = new();

    public ShopTests() => player.EnterAsGuest();

    ShopItemPanelScrollView Shop => player.The<ShopItemPanelScrollView>();
    int[] Sorts => [.. Shop.EntityList.Select(offer => (int)offer.Class).Distinct()];

    [Fact]
    public void Sorts_can_be_chosen_and_stay_chosen()
    {
        player.Press<ShopWindowButton>();
        Assert.Equal([1, 2, 3, 4, 5, 6, 10], Sorts);
        player.Press<SearchFilterButton>();
        Tick(5);
        Tick(2);
        Assert.Equal([2, 5], Sorts);

        player.Press<ItemClassFilterPanelCloseButton>();
        player.Press<ShopWindowCloseButton>();
        player.Press<ShopWindowButton>();
        Assert.Equal([2, 5], Sorts);
        Assert.True(Shop.filterMark.IsShown);
        player.Press<SearchFilterButton>();
        Assert.Equal([2, 5], player.All<ItemClassButton>().Where(entry => entry.SelectedStatus).Select(entry => (int)entry.trackableItem).Order());

        Tick(5);
        Assert.Equal([2], Sorts);
        player.Press(Terms.Screens.ShopWindow_AllClassesButton);
        Assert.Equal(7, Sorts.Length);
    }

    [Fact]
    public void A_price_is_red_exactly_while_it_cannot_be_paid()
    {
        player.Do("give me 400 0 0");
        player.Press<ShopWindowButton>();
        var offer = Shop.EntityList.First(offer => offer.Price.Ingame > Balance.Ingame);
        player.Press(Shop.entityButtonList.First(entry => entry.trackableItem == offer).Owner);
        Assert.Equal([Skin.TooDear, Skin.TooDear], ColorsOf(offer));
        Assert.Equal([Skin.Cream], ColorsOf(Shop.EntityList.First(cheaper => cheaper.Price.Ingame < Balance.Ingame)));

        player.Do("give me 9000 0 0");
        player.WaitUntil(() => Balance.Ingame >= 9000);
        Assert.Equal([Skin.Cream, Skin.Cream], ColorsOf(offer));
    }

    static MultiCurrency Balance => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.Balance;

    /// <summary>The colours of an offer's price in the list and, if it is selected, on the buy button.</summary>
    SKColor[] ColorsOf(StoreItem offer) =>
        [.. player.The<ShopWindow>().Owner.All<Text>()
            .Where(text => text.Owner.IsShown && text.Content.ToString() == $"{{coin}} {offer.Price.Ingame.Grouped()}").Select(text => text.Color)];

    [Fact]
    public void A_tap_only_selects_and_modifiers_tell_how_long_they_last()
    {
        player.Press<ShopWindowButton>();
        player.Press(Shop.entityButtonList[0].Owner); // selected from the beginning
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Yes));

        var selected = new List<int>();
        Events<ShopWindowEvents>().StoreItemModifierSelected += modifier => selected.Add(modifier!.Kind);
        player.Press(player.The<ShopWindow>().Owner.Find(Terms.Screens.ShopWindow_ModifiersTab.Name)!);
        foreach (var (place, hours) in new[] { (2, 4), (3, 24), (3, 24) }) // equally strong
        {
            player.Press(player.The<ShopModifierPanelScrollView>().entityButtonList[place].Owner);
            Assert.True(player.Sees(Terms.Screens.ShopWindow_ModifierDurationText.With(hours)));
        }
        Assert.Equal([3, 4, 4], selected);
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Yes));
    }

    [Fact]
    public void With_nothing_on_the_shelves_there_is_nothing_to_buy()
    {
        player.Press<ShopWindowButton>();
        Shop.SetupInner([]);
        Events<ShopWindowEvents>().StoreItemPurchaseButtonClicked!();
        player.Wait(0.5);
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Yes));
        Assert.False(player.The<ShopItemLargeView>().Owner.IsShown);
    }

    [Fact]
    public void A_season_opens_the_shop_at_its_own_page()
    {
        Hub.OnSeasonedEventPhase("WINTER", SeasonedEventPhase.Active, 100);
        player.Press<ShopWindowButton>();
        Assert.False(Shop.Owner.IsShown);
        player.Press(Terms.Screens.ShopWindow_ItemsTab);
        Assert.True(Shop.Owner.IsShown);

        player.Press<ShopWindowCloseButton>();
        Hub.OnSeasonedEventPhase("WINTER", SeasonedEventPhase.None, 0);
        Hub.OnSeasonedEventPhase("LIXI", SeasonedEventPhase.Active, 100); // a special event, which has a shop of its own
        player.Press<ShopWindowButton>();
        Assert.False(player.Sees(Terms.Screens.ShopWindow_SeasonedTab));
    }

    [Fact]
    public void Without_its_controls_the_shop_still_sells_but_cannot_be_left()
    {
        player.Change(world => world.Players[0].Data.Balance.Ingame = 1000);
        Events<ShopWindowEvents>().SetShopInterfaceActive!(false);
        player.Press<ShopWindowButton>();
        player.Press(EditKey.Escape);
        Assert.Equal([false, false, false], Controls());
        player.Press<ShopItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Assert.Single(EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.StoreroomItems);

        Events<ShopWindowEvents>().SetShopInterfaceActive!(true);
        Assert.Equal([true, true, true], Controls());

        bool[] Controls() =>
        [
            player.The<ShopWindowCloseButton>().Owner.IsShown,
            player.The<SearchFilterButton>().Owner.IsShown,
            player.The<ShopWindow>().Owner.Find(Terms.Screens.ShopWindow_ModifiersTab.Name)!.IsShown
        ];
    }

    [Fact]
    public void A_class_checked_before_the_first_offers_arrive_filters_them()
    {
        Events<ShopWindowEvents>().OpenShopWindow!();
        Events<ShopWindowEvents>().ItemClassChecked!(10);
        player.Wait(0.5);
        Assert.Equal([10], Sorts);
    }

    [Fact]
    public void Closing_empties_the_modifier_list_until_new_offers_arrive()
    {
        var modifiers = player.The<ShopModifierPanelScrollView>();
        player.Press<ShopWindowButton>();
        player.Press<ShopWindowCloseButton>();
        Events<ShopWindowEvents>().OpenShopWindow!();
        Events<RoomEvents>().SwitchPanel(Terms.Screens.ShopWindow_ModifiersTab);
        Assert.Empty(modifiers.entityButtonList);
        Assert.True(player.The<ShopModifierLargeView>().Owner.Hidden);

        player.Wait(0.5);
        player.Press<ShopModifierPurchaseButton>();
        Assert.True(player.Sees(Terms.UI.GeneralDialogs_Yes));
    }

    [Fact]
    public void The_seasonal_tab_follows_the_features_of_the_configuration_set()
    {
        var features = EVGlobal.Instance.Get<ConfigurationManager>().Get<ReleaseFeatures>();
        typeof(ReleaseFeatures).GetProperty(nameof(ReleaseFeatures.ShopSalesFeature))!.SetValue(features, false);
        Hub.OnSeasonedEventPhase("WINTER", SeasonedEventPhase.Active, 100);
        player.Press<ShopWindowButton>();
        Assert.False(player.Sees(Terms.Screens.ShopWindow_SeasonedTab));
    }

    public void Dispose() => player.Dispose();

    void Tick(byte sort) => player.Press(player.The<ItemClassScrollView>().entityButtonList.First(entry => entry.trackableItem == sort).Owner);

    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();

    static T Events<T>() where T : class, IEventProvider, new() => EVGlobal.Events<T>();
}
