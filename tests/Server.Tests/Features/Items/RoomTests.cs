/*
 * Moves items between lounge, decorations and storeroom, applies modifiers and potions, and lets
 * the keeper travel, checking the order of the resulting pushes. The constructor turns each push
 * into a text with the ids involved, and the tests compare that list from its start, since nothing
 * clears it. Starting states are written straight into the account through server.Change, with
 * items made by the helpers at the end. Expiry is tested by moving time on with server.LetPass and
 * waiting for the push.
 */
namespace Tests;

public sealed class RoomTests : ServerTest
{
    readonly List<string> heard = [];

    public RoomTests()
    {
        hub.EvtOnItemAddedToLounge += item => heard.Add($"lounge +{item.Id}");
        hub.EvtOnItemRemovedFromLounge += id => heard.Add($"lounge -{id}");
        hub.EvtOnItemAddedToDecorations += item => heard.Add($"decorations +{item.Id}");
        hub.EvtOnItemRemovedFromDecorations += id => heard.Add($"decorations -{id}");
        hub.EvtOnItemAddedToStoreroom += item => heard.Add($"storeroom +{item.Id}");
        hub.EvtOnItemRemovedFromStoreroom += id => heard.Add($"storeroom -{id}");
        // Both this text and the one for a single item begin with "power", so the tests can filter
        // out the two kinds together with one StartsWith.
        hub.EvtOnPowerChanged += (_, intrinsic, _) => heard.Add($"power {intrinsic}");
        hub.EvtOnItemPowerChanged += (id, power) => heard.Add($"power of {id} {power.Full.Value:0.#}");
        hub.EvtOnModifierAppliedToItem += (item, modifier) => heard.Add($"{modifier.Id} on {item}");
        hub.EvtOnModifierUnappliedFromItem += (item, modifier) => heard.Add($"{modifier} off {item}");
        hub.EvtOnModifierRemovedFromStorage += id => heard.Add($"modifiers -{id}");
        hub.EvtOnPotionAppliedToCauldron += potion => heard.Add($"drinks {potion.Id}");
        hub.EvtOnPotionRemovedFromCauldron += id => heard.Add($"has drunk {id}");
        hub.EvtOnPotionRemovedFromStorage += id => heard.Add($"potions -{id}");
        hub.EvtOnKeeperAdded += _ => heard.Add("keeper home");
        hub.EvtOnKeeperRemoved += _ => heard.Add("keeper gone");
        // Registration comes after the subscriptions, so pushes sent during the login are recorded
        // too.
        game.RegisterGuest(hub);
    }

    [Fact]
    public void An_item_takes_the_place_of_the_one_of_its_class_also_when_the_storeroom_is_full()
    {
        var old = 0L;
        server.Change(world =>
        {
            var data = world.Players[0].Data;
            old = data.LoungeItems[0].Id;
            // Item 1 shares class 1 with the item in the lounge and will replace it. Item 2 only
            // fills the storeroom, which with two items is over its limit of 1.
            data.StoreroomItems.Add(NewItem(1, itemClass: 1, power: 30));
            data.StoreroomItems.Add(NewItem(2, itemClass: 10));
            data.MaxStoreroomStorage = 1; // it may hold more, since the table can change
        });

        game.Wait(hub.MoveItemToLounge(1));
        // The new item leaves the storeroom first, then the old one changes place, and only then
        // does the new one appear in the lounge. The swap is allowed although the storeroom is
        // over its limit, because it holds two items before and after.
        Assert.Equal(["storeroom -1", $"lounge -{old}", $"storeroom +{old}", "lounge +1"], heard[..4]);
        Assert.StartsWith("power", Assert.Single(heard[4..]));

        Refuses(ServerError.P_AlreadyInRoomLK, hub.MoveItemToLounge(1));
        Refuses(ServerError.P_AlreadyInStoreroomLK, hub.MoveItemToStoreroom(old));
        Refuses(ServerError.P_NoItemLK, hub.MoveItemToStoreroom(-1));
        // Moving item 1 back is no swap. The storeroom holds item 2 and the old one against a
        // limit of 1, so it is refused.
        Refuses(ServerError.P_NoRoomInStoreroomLK, hub.MoveItemToStoreroom(1));
    }

    [Fact]
    public void A_decoration_stands_among_the_decorations_whatever_the_client_calls_it()
    {
        var snail = 0L;
        server.Change(world => snail = world.Players[0].Data.DecorationItems[0].Id);
        game.Wait(hub.MoveItemToStoreroom(snail));
        // The call names the lounge, but the server goes by the item and puts the snail back among
        // the decorations, as the last push shows.
        game.Wait(hub.MoveItemToLounge(snail));
        Assert.Equal(
            [$"decorations -{snail}", $"storeroom +{snail}", $"storeroom -{snail}", $"decorations +{snail}"],
            heard.Where(news => !news.StartsWith("power")));
    }

    [Fact]
    public void A_modifier_makes_an_item_stronger_until_it_wears_off_and_gives_way_to_a_better_one()
    {
        var wand = 0L;
        server.Change(world =>
        {
            wand = world.Players[0].Data.LoungeItems[1].Id;
            world.Players[0].Data.Modifiers = [NewModifier(1, 1.1, hours: 8), NewModifier(2, 1.5, hours: 2), NewModifier(3, 1.1, hours: 2)];
        });

        Assert.True(game.Wait(hub.ApplyModifierToItem(1, wand)));
        Assert.True(game.Wait(hub.ApplyModifierToItem(2, wand)));
        // Modifier 2 with factor 1.5 displaces modifier 1 with 1.1. The displaced one is used up
        // and doesn't return to the storage, which is why applying it again below finds no
        // modifier.
        Assert.Equal(["modifiers -1", $"1 on {wand}", $"1 off {wand}", "modifiers -2", $"2 on {wand}"],
            heard.Where(news => !news.StartsWith("power")));
        // Strength decides, not the time left: 1.1 may not replace 1.5.
        Refuses(ServerError.P_CannotReplaceStrongerModifierLK, hub.ApplyModifierToItem(3, wand));
        Refuses(ServerError.P_NoModifierLK, hub.ApplyModifierToItem(1, wand));

        var strong = heard.Last(news => news.StartsWith("power of"));
        // Modifier 2 lasts two hours, 7200 seconds, so 7201 is just past its end.
        server.LetPass(3600 * 2 + 1);
        game.WaitUntil(() => heard.Contains($"2 off {wand}"));
        // One more round trip gives the power push that belongs to the expiry time to arrive
        // before the last one is compared.
        game.Wait(hub.WhoAmI());
        Assert.NotEqual(strong, heard.Last(news => news.StartsWith("power of")));
    }

    [Fact]
    public void Potions_are_applied_to_the_cauldron_one_after_the_other_and_expire()
    {
        server.Change(world => world.Players[0].Data.Potions = [Potion(1, power: 5), Potion(2, power: 9), Potion(3, power: 5)]);
        Assert.True(game.Wait(hub.ApplyPotionToCauldron(1)));
        Assert.True(game.Wait(hub.ApplyPotionToCauldron(2)));
        // A working potion leaves the storage only when it is replaced or expires, so "potions -1"
        // comes with the second potion and not with the first.
        Assert.Equal(["drinks 1", "has drunk 1", "potions -1", "drinks 2"], heard.Where(news => !news.StartsWith("power")));
        Refuses(ServerError.P_CannotReplaceStrongerPotionLK, hub.ApplyPotionToCauldron(3));
        Refuses(ServerError.P_PotionAlreadyAppliedToCauldronLK, hub.ApplyPotionToCauldron(2));

        server.LetPass(3600 * 24);
        game.WaitUntil(() => heard.Contains("potions -2"));
        // Potion 3 was refused and never drunk, so the day that ended potion 2 doesn't touch it.
        server.Change(world => Assert.Equal([3], world.Players[0].Data.Potions.Select(potion => potion.Id)));
    }

    [Fact]
    public void The_keeper_goes_visiting_and_comes_home_from_level_2_on()
    {
        // Two hours are far more than the half hour after which a keeper sets out, so staying at
        // home here is due to the level.
        server.LetPass(3600);
        server.LetPass(3600);
        Assert.DoesNotContain("keeper gone", heard);

        server.Change(world => world.Players[0].Data.Level = 2);
        // A short step lets the server meet the new level before the time at home is counted. Then
        // 1801 seconds pass the 1800 at home, and 601 the 600 of the journey.
        server.LetPass(1);
        server.LetPass(1801);
        game.WaitUntil(() => heard.Contains("keeper gone"));
        server.Change(world => Assert.True(world.Players[0].Data.MyKeeper!.NotAtHome));
        server.LetPass(601);
        game.WaitUntil(() => heard.Contains("keeper home"));
    }

    /// <summary>
    /// Class 10 marks a decoration, and base and full power start out equal.
    /// </summary>
    static Item NewItem(long id, byte itemClass, double power = 0) => new()
    {
        Id = id, Class = itemClass, Kind = 1, Decoration = itemClass == 10, Power = new() { Base = new(power, new()), Full = new(power, new()) }
    };

    static ItemModifier NewModifier(long id, double factor, byte hours) =>
        new() { Id = id, Kind = 1, PowerDelta = new(factor, new()), Duration = new(hours, null) };

    static Potion Potion(long id, double power) => new() { Id = id, Level = 1, Power = new(power, new()) };
}
