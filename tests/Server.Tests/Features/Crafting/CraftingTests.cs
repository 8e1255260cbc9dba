/*
 * Checks that crafting takes the right materials, hands over the result and announces it last. The
 * constructor registers a guest and then records the server's events as short phrases, which the
 * tests compare in order. Each test sets the stock on the server, asks for the receipts of an
 * amount and crafts through the hub. Missing materials are answered with false, while an invalid
 * receipt or a lack of room is refused with an error.
 */
namespace Tests;

/// <summary>Crafting items, spells and materials.</summary>
public sealed class CraftingTests : ServerTest
{
    readonly List<string> heard = [];

    public CraftingTests()
    {
        // Registering comes before the listeners, so its events are not recorded.
        game.RegisterGuest(hub);
        hub.EvtOnMaterialsChanged += materials => heard.Add(string.Join(' ', materials.Select(material => $"{material.Kind}:{material.Amount}")));
        hub.EvtOnItemAddedToStoreroom += item => heard.Add($"item {item.Class}.{item.Kind}");
        hub.EvtOnAttackChanged += spell => heard.Add($"spell {spell.AttackKind} x{spell.Amount}");
        hub.EvtOnItemCrafted += _ => heard.Add("item crafted");
        hub.EvtOnSpellCrafted += _ => heard.Add("spell crafted");
        hub.EvtOnMaterialCrafted += _ => heard.Add("material crafted");
    }

    [Fact]
    public void An_item_takes_its_materials_comes_into_the_storeroom_and_is_announced_last()
    {
        var hat = game.Wait(hub.GetReceipts(0)).First(receipt => receipt.AccessLevel == 1);
        Assert.False(game.Wait(hub.CraftItem(hat.Id, 1)));
        Assert.Empty(heard);

        Own((1, 9), (4, 4));
        // Receipts list the ingredients for the amount asked, here 8 and 4 for two hats, so one
        // takes 4 and 2.
        var twoHats = game.Wait(hub.GetReceipts(2)).First(receipt => receipt.Id == hat.Id);
        Assert.Equal([8, 4], twoHats.Ingredients.Select(material => (int)material.Amount));
        Assert.True(game.Wait(hub.CraftItem(hat.Id, 2)));
        // 9 - 8 leaves 1 and 4 - 4 leaves 0; a used-up material is still reported. Each hat has
        // its own storeroom event, but the craft is announced once.
        Assert.Equal(["1:1 4:0", "item 3.1", "item 3.1", "item crafted"], heard);

        Own((1, 99), (4, 99));
        // Nine hats need only 36 and 18 of the 99, so it is the room that fails and not the stock.
        Refuses(ServerError.P_NoRoomInStoreroomLK, hub.CraftItem(hat.Id, 9));
        Refuses(ServerError.P_InvalidCraftingReceiptLK, hub.CraftItem(hat.Id + 1, 1)); // needs level 2
        Refuses(ServerError.P_InvalidCraftingReceiptLK, hub.CraftItem(7, 1));
    }

    [Fact]
    public void Spells_are_made_for_as_long_as_they_can_be_carried()
    {
        server.Change(world => world.Players[0].Data.Level = 2);
        Own((1, 99), (4, 99));
        var ball = game.Wait(hub.GetSpellReceipts(3)).First(receipt => receipt.Result.AttackKind == 14);
        Assert.Equal([12, 9], ball.Ingredients.Select(material => (int)material.Amount));
        Assert.True(game.Wait(hub.CraftSpell(ball.Id, 3)));
        // 99 - 12 = 87 and 99 - 9 = 90. The count of 5 includes two spells the player already had.
        Assert.Equal(["1:87 4:90", "spell 14 x5", "spell crafted"], heard);

        // The stock would pay for five more, so the refusal comes from the number that can be
        // carried.
        Refuses(ServerError.P_CraftingInvalidSpellLK, hub.CraftSpell(ball.Id, 5));
        Refuses(ServerError.P_InvalidSpellReceiptLK, hub.CraftSpell(211, 1)); // needs level 3
    }

    [Fact]
    public void Converting_materials_back_and_forth_never_gains_any()
    {
        Own((1, 100));
        // A sum of 3 picks the two receipts between kinds 1 and 2. The loop has no condition and
        // ends only because each round trip loses some material until the first step answers
        // false.
        for (var way = game.Wait(hub.GetMaterialReceipts(1)).Where(receipt => receipt.SrcMaterialKind + receipt.DstMaterialKind == 3).ToList(); ;)
        {
            var joined = game.Wait(hub.CraftMaterial(way[0].Id, 1));
            if (!joined) break;
            Assert.True(game.Wait(hub.CraftMaterial(way[1].Id, 1)));
        }
        // The failed last attempt announces nothing, so these two lines come from the last
        // conversion back; 3 of the 100 are left.
        Assert.Equal(["1:3 2:0", "material crafted"], heard[^2..]);
        Refuses(ServerError.P_InvalidMaterialReceiptLK, hub.CraftMaterial(99, 1));
    }

    /// <summary>
    /// Replaces the whole stock directly in the world, which raises no materials event and so
    /// leaves the record clean.
    /// </summary>
    void Own(params (int Kind, ulong Amount)[] materials) => server.Change(world =>
        world.Players[0].Materials = [.. materials.Select(some => new UserMaterial { Id = some.Kind, Kind = some.Kind, Amount = some.Amount })]);
}
