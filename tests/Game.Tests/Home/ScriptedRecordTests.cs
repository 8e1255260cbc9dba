using System.Text.Json;

namespace Tests;

public sealed class ScriptedRecordTests
{
    [Fact]
    public void Records_read_from_settings_share_nothing_between_reads()
    {
        var item = JsonSerializer.Deserialize<ItemObject>("""{"id": 7, "itemClass": 10, "kind": 2, "premiumPrice": 5, "isNew": true}""")!;
        var potion = JsonSerializer.Deserialize<PotionObject>("""{"id": 8, "power": 12, "ingamePrice": 30, "readyAfter": 4}""")!;
        item.StoreItem.Price.Premium = potion.TemporaryPotion.Price.Ingame = potion.TemporaryPotion.Power.Value = 0;
        item.Item.Extensions.Add(new());

        Assert.True(item.Item is { Id: 7, Class: 10, Kind: 2, Extensions: [] } and not StoreItem);
        Assert.True(item.StoreItem is { Id: 7, Class: 10, IsNew: true, Price: { Premium: 5, Ingame: 0 } });
        Assert.True(potion.TemporaryPotion is { Id: 8, ReadyAfter: 4, Power.Value: 12, Price: { Premium: 0, Ingame: 30 } });
        Assert.True(potion.Potion is { Id: 8, Power.Value: 0, Price.Ingame: 30 });
    }
}
