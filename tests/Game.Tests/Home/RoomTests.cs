using SkiaSharp;

namespace Tests;

public sealed class RoomTests : IDisposable
{
    const byte Cauldron = 1, Wand = 4;

    readonly Playtester player = new();

    public RoomTests() => player.EnterAsGuest();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;
    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static RoomEvents Room => EVGlobal.Events<RoomEvents>();

    /// <summary>The objects visible over the room.</summary>
    List<Button> Buttons => player.The<HomeRoomGameContext>().Owner.All<Button>().FindAll(button => button.Owner.IsShown);

    [Fact]
    public void An_item_is_dragged_into_the_storeroom_and_dropped_anywhere_else_it_stays()
    {
        var wand = Item(Wand);
        player.Drag(Picture(Wand)!, new(-200, -300));
        Assert.Contains(wand, Account.LoungeItems);

        player.DragTo(player.The<StoreroomDropSite>().Owner, Picture(Wand)!);
        player.WaitUntil(() => !Account.LoungeItems.Contains(wand));
        Assert.Null(Picture(Wand));

        Hub.MoveItemToLounge(wand.Id).Forget("The storeroom");
        player.WaitUntil(() => Picture(Wand) is not null);
    }

    /// <summary>On a fast screen the window draws a calm scene less often.</summary>
    [Fact]
    public void A_room_that_only_smoulders_is_calm_until_something_happens()
    {
        var clock = player.The<Display>().Owner.Scene!.Clock;
        player.WaitUntil(() => clock.IsCalm);
        player.Wait(5);
        Assert.True(clock.IsCalm);
        player.Press<SettingsWindowButton>();
        Assert.False(clock.IsCalm);
    }

    [Fact]
    public void A_modifier_is_for_any_item_but_a_potion_for_the_cauldron_and_both_only_after_a_question()
    {
        player.Change(world =>
        {
            world.Players[0].Data.Modifiers = [Polish(1), Polish(3)];
            world.Players[0].Data.Potions = [new() { Id = 2, Level = 3, Power = new(5.4, new()) }];
        });
        var (modifier, potion) = (new ItemModifier { Id = 1, Kind = 1 }, new Potion { Id = 2, Level = 3 });

        Drop(Room.PotionDragged!, potion, Wand);
        Assert.False(player.Sees(Terms.UI.RoomPotionDragger_DropOnItemMessage));
        Drop(Room.PotionDragged!, potion, Cauldron);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.UI.RoomPotionDragger_ApplyPotionSuccessMessage.With("{power} +5")));
        player.Press(Terms.UI.GeneralDialogs_Ok);

        Drop(Room.ModifierDragged!, modifier, Wand);
        player.Press(Terms.UI.GeneralDialogs_No);
        Assert.Empty(Item(Wand).Modifiers);
        Drop(Room.ModifierDragged!, modifier, Wand);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        // The power beside it rises from 26.4 to 27.6, that is from "26" to "28".
        player.WaitUntil(() => player.Sees(Terms.UI.RoomModifierDragger_ApplyModifierSuccessMessage.With("{power} +2")));
        Assert.Equal(modifier.Id, Item(Wand).Modifiers.Single().Id);
        player.Press(Terms.UI.GeneralDialogs_Ok);

        Drop(Room.ModifierDragged!, new() { Id = 3, Kind = 1 }, Wand); // as strong as the first one
        player.Press(Terms.UI.GeneralDialogs_Yes);
        var power = Power.Shown(Item(Wand).Power.Full.Value);
        player.WaitUntil(() => player.Sees(Terms.UI.RoomModifierDragger_ApplyModifierSuccessMessage.With(power)));

        Room.DropOnItem!(Item(Wand)); // nothing is dragged any more
        Assert.False(player.Sees(Terms.UI.RoomModifierDragger_DropOnItemMessage));

        static ItemModifier Polish(long id) => new() { Id = id, Kind = 1, PowerDelta = new(1.2, new()), Duration = new(1, null) };
    }

    [Fact]
    public void The_keeper_moves_in_with_the_second_level_and_its_news_wait_until_the_player_is_at_home()
    {
        var (keeper, contexts) = (Account.MyKeeper!, EVGlobal.Events<GameContextEvents>());
        Assert.False(KeeperIsSeen);
        Hub.OnLevelChanged(2);
        Assert.True(KeeperIsSeen);
        player.Wait(1);
        player.CloseLevelUpWindows();

        Hub.OnKeeperRemoved(keeper.Id);
        player.Wait(0.5);
        Assert.Equal((false, true), (KeeperIsSeen, player.Sees(Terms.UI.KeeperPresenter_KeeperGone)));
        player.Press(Terms.UI.GeneralDialogs_Ok);

        player.Press<ShopWindowButton>();
        Hub.OnKeeperAdded(new() { Id = keeper.Id, UserId = keeper.UserId });
        Hub.OnKeeperAdded(new() { Id = 7, UserId = 7 });
        player.Wait(0.5);
        Assert.False(player.Sees(Terms.UI.KeeperPresenter_KeeperBack));
        contexts.ActivateGameContext!(nameof(GatherWeedsGameContext), 1);
        player.Wait(2);
        Assert.False(player.Sees(Terms.UI.KeeperPresenter_KeeperBack));
        contexts.ActivateGameContext!(nameof(HomeRoomGameContext), 0);
        player.Wait(2);
        Assert.Equal((true, true), (KeeperIsSeen, player.Sees(Terms.UI.KeeperPresenter_KeeperBack)));

        Assert.Equal([7], Account.AlienKeepers.Select(keeper => keeper.Id));
        Hub.OnKeeperRemoved(7);
        Assert.Empty(Account.AlienKeepers);
    }

    [Fact]
    public void Only_the_last_of_the_keepers_messages_waits_for_the_player_and_no_other_message_is_lost()
    {
        var keeper = Account.MyKeeper!;
        Hub.OnLevelChanged(2);
        player.Wait(1);
        player.CloseLevelUpWindows();

        Hub.OnKeeperRemoved(keeper.Id);
        EVGlobal.Events<GlobalUIEvents>().ShowMessage("Soup!");
        Hub.OnKeeperAdded(keeper);
        Hub.OnKeeperRemoved(keeper.Id);
        Hub.OnKeeperAdded(keeper);
        player.Wait(0.5);
        foreach (var message in (Term[])["Soup!", Terms.UI.KeeperPresenter_KeeperBack])
        {
            Assert.True(player.Sees(message), $"{message}");
            player.Press(Terms.UI.GeneralDialogs_Ok);
        }
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
    }

    [Fact]
    public void The_keeper_greets_at_the_login_but_not_after_a_lost_connection()
    {
        Hub.OnLevelChanged(2);
        player.Change(world => world.Players[0].Data.Level = 2);
        var account = Account;
        Hub.Reconnect();
        player.WaitUntil(() => Account != account);
        player.Wait(1);
        Assert.Equal((true, false), (KeeperIsSeen, player.Sees(Terms.UI.KeeperPresenter_KeeperBack)));

        player.AfterRestart(() =>
        {
            player.PopUps = [Terms.UI.KeeperPresenter_KeeperBack];
            player.EnterAsGuest();
            Assert.True(player.Sees(Terms.UI.KeeperPresenter_KeeperBack));
        });
    }

    [Fact]
    public void Every_button_does_something_or_says_that_it_will()
    {
        Assert.All(Buttons, button => Assert.True(button.Click.HasListeners, $"{button.Owner} is dead"));

        player.Press<VillageButton>();
        Assert.True(player.The<VillagePanel>().Owner.IsShown);
        Room.PotionPanelExpanded!();
        player.Wait(0.5);
        Assert.False(player.The<VillagePanel>().Owner.IsShown);
    }

    [Fact]
    public void The_buttons_of_all_events_and_one_more_leave_the_map_free()
    {
        foreach (var phase in (string[])["SHAFT Invited", "WINTER Active", "LIXI Active", "PARTY Day"]) player.Do($"phase me {phase}");
        player.Wait(1);
        var (events, map) = (player.The<ShaftEventButton>().Owner.Parent!, player.The<WorldMapButton>().Owner);
        Assert.Equal(4, events.Children.Count(button => button.IsShown));
        var place = events.Children[0].Middle;
        _ = events[Kit.Plaque("One more", Art.Ui.Icons.Gift)];
        player.Wait(0.1);
        Assert.Equal(place, events.Children[0].Middle);
        Assert.All(events.Children, button => Assert.True((button.Middle - map.Middle).Length() > map.Transform.Size.Y, $"{button}"));
    }

    [Fact]
    public void The_tutorial_can_hold_back_every_way_out_of_the_room_and_offer_a_single_one()
    {
        var (all, ui) = (Buttons, EVGlobal.Events<GlobalUIEvents>());
        EVEvent<bool>[] switches =
        [
            ui.SetGeneralAccountInterfaceActive!, ui.SetCraftButtonInterfaceActive!, Room.SetLoungeNavigationInterfaceActive!,
            Room.SetClearViewInterfaceActive!, Room.SetStoreroomButtonInterfaceActive!, Room.SetWorldMapButtonInterfaceActive!
        ];
        foreach (var show in switches) show(false);
        player.Wait(0.5);
        Assert.Same(player.The<ShopWindowButton>().Owner, Assert.Single(Buttons).Owner);

        foreach (var show in switches) show(true);
        Assert.Equal(all, Buttons);
    }

    [Fact]
    public void Pushes_change_the_items_of_the_room_and_each_real_change_is_reported_once()
    {
        var (cauldron, told) = (Item(Cauldron), new List<long>());
        Room.UpdateItemView += told.Add;
        Hub.OnExtensionAddedToItem(cauldron.Id, new() { Class = 1, Kind = 1, CompatibleItemClass = Cauldron });
        Hub.OnItemViewLevelChanged(cauldron.Id, 2, 3);
        Hub.OnItemLevelChanged(cauldron.Id, 4, 5);
        Assert.Equal((4, 5, 2), (cauldron.Level, cauldron.MaxEnchantmentLevel, cauldron.Extensions.Single().ViewLevel));
        Assert.EndsWith("/2", Picture(Cauldron)!.Get<Sprite>().Picture!.Path);
        Assert.Single(Picture(Cauldron)!.All<WorldItemExtensionEntityInstance>());

        for (var i = 0; i < 2; i++) Hub.OnModifierAppliedToItem(cauldron.Id, new() { Id = 7 });
        Assert.Single(cauldron.Modifiers);
        for (var i = 0; i < 2; i++) Hub.OnModifierUnappliedFromItem(cauldron.Id, 7);
        Assert.Empty(cauldron.Modifiers);

        Hub.OnItemRemovedFromDecorations(cauldron.Id); // the cauldron is not a decoration
        Hub.OnItemEnchanted(-5, 1);
        Assert.NotNull(Picture(Cauldron));
        Assert.Equal(Enumerable.Repeat(cauldron.Id, 5), told);
    }

    [Fact]
    public void A_long_sum_keeps_clear_of_its_coin()
    {
        player.Do($"give {Account.Id} 123456789 0 0");
        player.WaitUntil(() => Account.Balance.Ingame > 1e8);
        var pill = player.The<HomeRoomGameContext>().Owner.All<IngameBalanceButton>()[0].Owner;
        Assert.InRange(pill.All<Text>()[0].Transform.Size.X, 100, pill.Transform.Size.X - pill.Children[0].Transform.Size.X);
    }

    [Fact]
    public void Developers_leaf_through_all_rooms_and_every_item_stands_in_each()
    {
        player.The<RoomTour>().Owner.Active = true;
        var room = player.The<AccountDataEntityPresentation>();
        var seen = new List<string>();
        for (var i = 0; i < 11; i++)
        {
            seen.Add(room.Entity!.Owner.Get<Sprite>().Picture!.Path);
            Assert.Equal(3, room.Owner.All<WorldItemEntityInstance>().Count);
            player.Press(player.The<RoomTour>().Owner.Find("NextRoom")!);
        }
        Assert.Equal(Enumerable.Range(1, 10).Append(10).Select(level => $"Visuals/Rooms/Sprites/{level}"), seen);
    }

    [Theory]
    [InlineData(800, 600)]
    [InlineData(1280, 800)]
    [InlineData(1920, 1080)]
    [InlineData(2560, 1080)]
    [InlineData(3840, 1080)]
    [InlineData(900, 1600)]
    public void In_a_window_of_any_shape_every_place_in_the_room_is_seen_and_free(int width, int height)
    {
        var display = player.The<Display>();
        display.Resize(width, height);
        player.Wait(0.1);
        Assert.True(Buttons.Count > 20);
        Assert.All(Buttons, button =>
        {
            var middle = display.Owner.Scene!.MiddleOf(button.Owner);
            Assert.True(middle.X > 0 && middle.X < width && middle.Y > 0 && middle.Y < height, $"{button.Owner} is at {middle}");
        });

        byte[] classes = [1, 2, 3, 4, 5, 6, 12, 10];
        Item[] items = [.. classes.Select(item => new Item { Id = item, Class = item, Kind = 1, ViewLevel = 1 })];
        EVGlobal.Instance.Get<HomeAccountDataProvider>().Change(account =>
            (account.LoungeItems, account.DecorationItems) = ([.. items[..^1]], [items[^1]]));
        EVGlobal.Events<SystemEvents>().RebuildPresentation!();
        var things = player.The<HomeRoomGameContext>().Owner.All<WorldItemEntityInstance>();
        Assert.Equal(items.Length, things.Count);
        Assert.All(things, thing =>
        {
            var area = SKRect.Inflate(thing.Owner.ScreenArea, -4, -4); // its edges are transparent
            Assert.True(SKRect.Create(width, height).Contains(area), $"{thing.Owner} is at {area}");
            Assert.All(Buttons, button => Assert.False(button.Owner.ScreenArea.IntersectsWith(area), $"{button.Owner} covers {thing.Owner}"));
        });
    }

    bool KeeperIsSeen => player.The<KeeperPresenter>().keeperImage.IsShown;

    static void Drop<T>(EVEvent<T, DragPhase, System.Numerics.Vector3> drag, T gift, byte itemClass)
    {
        drag(gift, DragPhase.Begin, default);
        Room.DropOnItem!(Item(itemClass));
        drag(gift, DragPhase.End, default);
    }

    static Item Item(byte itemClass) => Account.LoungeItems.Find(item => item.Class == itemClass)!;

    /// <summary>The scene object of an item in the room.</summary>
    SceneObject? Picture(byte itemClass) =>
        player.The<AccountPresenter>().Owner.All<WorldItemEntityInstance>()
            .Find(item => item.GetPresenterElement<Item>()?.Class == itemClass)?.Owner;

    public void Dispose() => player.Dispose();
}
