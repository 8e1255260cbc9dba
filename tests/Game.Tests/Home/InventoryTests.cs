using System.Numerics;

namespace Tests;

public sealed class InventoryTests : IDisposable
{
    readonly Playtester player = new();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;
    static RoomEvents Room => EVGlobal.Events<RoomEvents>();

    [Fact]
    public void Shelves_show_what_is_there_in_order_and_how_much_room_is_left()
    {
        player.EnterAsGuest();
        Account.Potions = [Potion(1, 3), Potion(2, 1), Potion(3, 1, isDrunk: true), Potion(4, 2)];
        Account.Modifiers = [new() { Id = 1, Kind = 5 }, new() { Id = 2, Kind = 2 }, new() { Id = 3, Kind = 5 }];
        (Account.MaxPotionStorage, Account.MaxModifierStorage) = (5, 2);
        EVGlobal.Events<SystemEvents>().AccountDataAvailable!(Account);
        Assert.Equal([1, 2, 3, null, null], player.The<PotionPanelScrollView>().EntityList.Select(potion => (int?)potion?.Level));
        // All modifiers are listed, even beyond the capacity.
        Assert.Equal([2, 1, 3], player.The<ModifierPanelScrollView>().EntityList.Select(modifier => (int?)modifier?.Id));
    }

    [Fact]
    public void One_panel_is_out_at_a_time_however_hasty_the_player_is()
    {
        player.EnterAsGuest();
        var (potions, modifiers) = (player.The<PotionPanel>().panel, player.The<ModifierPanel>().panel);
        Room.TogglePotionPanel!();
        Room.ToggleModifierPanel!();
        player.Wait(1);
        Assert.Equal((false, true), (potions.IsVisible, modifiers.IsVisible));
        player.PressesTwice = true;
        player.Press<PotionsButton>();
        Assert.Equal((true, false), (potions.IsVisible, modifiers.IsVisible));
        player.Press<PotionsButton>();
        Assert.Equal((false, false), (potions.IsVisible, modifiers.IsVisible));
        player.Press<ModifiersButton>();
        player.Press(player.The<ModifierPanel>().closeButton);
        Assert.Equal((false, false), (potions.IsVisible, modifiers.IsVisible));
    }

    [Fact]
    public void The_storeroom_opens_for_what_is_dragged_and_turns_away_when_it_is_full()
    {
        player.EnterAsGuest();
        var (button, hat) = (player.The<StoreroomButtonAnimationController>(), new Item { Class = 3, Kind = 1 });
        var icon = button.Owner.Children[0];
        Drag(DragPhase.Begin);
        player.Wait(0.5);
        Assert.Equal(Art.Ui.Icons.ChestOpen, icon.Get<Image>().Picture);
        Drag(DragPhase.End);
        player.Wait(0.5);
        Assert.Equal(Art.Ui.Icons.Chest, icon.Get<Image>().Picture);

        Account.MaxStoreroomStorage = 0;
        Drag(DragPhase.Begin);
        player.Wait(0.5);
        Assert.Equal((Art.Ui.Icons.Chest, button.smallSize), (icon.Get<Image>().Picture, icon.Transform.LocalScale.X));
        Drag(DragPhase.End);
        player.Wait(0.5);
        Assert.Equal(1, icon.Transform.LocalScale.X);

        void Drag(DragPhase phase) => Room.ItemDragged!(hat, phase, Vector3.Zero);
    }

    static Potion Potion(long id, byte level, bool isDrunk = false) => new() { Id = id, Level = level, AppliedToCauldron = isDrunk };

    public void Dispose() => player.Dispose();
}
