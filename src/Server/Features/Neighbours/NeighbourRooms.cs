using System.Security.Cryptography;

namespace Server;

/// <summary>Fills a neighbour's room with items of nearly a given total power. The same neighbour, level and power give the same room.</summary>
public sealed class NeighbourRooms(
    NeighbourTable table, ItemTable items, ItemExtensionTable extensions, LevelTable levels, ItemFactory itemFactory, ItemPower power,
    ItemUpgrades upgrades) : IRules
{
    /// <summary>Far above anything that <see cref="World.NewId"/> will reach, and still exact as a double.</summary>
    const long FirstItemId = 1_000_000_000_000_000;

    /// <summary>The chance of each extension, for each level from <see cref="NeighbourTable.RareFromLevel"/> on.</summary>
    const double ExtensionChancePerLevel = 0.07;

    /// <summary>Adds items, then extensions, levels and enchantments, each as long as the total power stays within the target.</summary>
    internal void Furnish(Neighbour neighbour, double targetPower)
    {
        var (data, cauldron) = (neighbour.Data, neighbour.Row.Cauldron);
        List<Item> room = [MakeItem(data, items.Row([ItemClass.Cauldron, cauldron[0], cauldron[1]]))];
        double Spare() => targetPower - room.Sum(item => item.Power.Full.Value);

        foreach (var rows in ObtainableByClass(data))
            if (Choose(data, rows.Where(row => row.Power <= Spare())) is { } row) room.Add(MakeItem(data, row));
        foreach (var item in room.Where(ItemExtensions.TakesExtensions)) AddExtensions(data, item, Spare());
        Improve(item => item.Level < item.MaxLevel, item => power.Of(item, moreLevels: 1), item => item.MaxEnchantmentLevel = ++item.Level);
        Improve(item => item.EnchantementLevel < item.Level, item => power.Of(item, moreEnchantments: 1), item => item.EnchantementLevel++);

        foreach (var item in room) SetViewLevel(item, item.Class == ItemClass.Cauldron ? (byte)cauldron[2] : upgrades.MaxViewLevel(item));
        (data.LoungeItems, data.DecorationItems) = (room.FindAll(item => !item.Decoration), room.FindAll(item => item.Decoration));
        (data.IntrinsicPower, data.FullPower) = ItemPower.OfRoom(neighbour);

        // Improves the items in turn, one step each, until no step fits.
        void Improve(Predicate<Item> isAllowed, Func<Item, ItemPowerStats> powerAfter, Action<Item> step)
        {
            var waiting = new Queue<Item>(room);
            while (waiting.TryDequeue(out var item))
            {
                var after = powerAfter(item);
                if (!isAllowed(item) || after.Full.Value - item.Power.Full.Value > Spare()) continue;
                step(item);
                item.Power = after;
                waiting.Enqueue(item);
            }
        }
    }

    /// <summary>The items that the level allows, except cauldrons, with the classes in the neighbour's own order of preference.</summary>
    IEnumerable<IGrouping<byte, ItemRow>> ObtainableByClass(AccountData data) => items
        .Where(row => row.Class != ItemClass.Cauldron && row.AccessLevel <= data.Level)
        .Where(row => row.Source is ItemSource.Start or ItemSource.Shop || (row.Source == ItemSource.Craft && data.Level >= table.RareFromLevel))
        .GroupBy(row => row.Class)
        .OrderBy(rows => Roll(-data.Id, rows.Key));

    /// <summary>The strongest item or the second strongest, by the neighbour's taste.</summary>
    static ItemRow? Choose(AccountData data, IEnumerable<ItemRow> rows) => rows.OrderByDescending(row => row.Power).ToList() switch
    {
        [var best, var second, ..] => Roll(data.Id, best.Class) < 0.6 ? best : second,
        var fewer => fewer.FirstOrDefault(),
    };

    /// <summary>The id holds the owner, class, type and kind as decimal digits. The last digit is left for the item's extensions.</summary>
    Item MakeItem(AccountData data, ItemRow row) => itemFactory.Make<Item>(
        row, FirstItemId + data.Id * 10_000_000_000 + row.Class * 10_000_000L + (long)row.Type * 1_000_000 + row.Kind * 10,
        levels.Level(data.Level).ItemMaxLevel);

    void AddExtensions(AccountData data, Item item, double sparePower)
    {
        var chance = ExtensionChancePerLevel * (data.Level + 1 - table.RareFromLevel);
        foreach (var rows in extensions.Where(row => row.AccessLevel <= data.Level).GroupBy(row => row.Class))
        {
            var row = rows.ElementAt((int)(Roll(-item.Id, rows.Key) * rows.Count()));
            if (Roll(item.Id, rows.Key) >= chance || row.PowerMin > sparePower) continue;
            var extension = ItemExtensions.Make<ItemExtension>(row, item.Id + row.Class, item);
            sparePower -= extension.PowerDelta.Value = row.PowerMin;
            item.Extensions.Add(extension);
        }
        item.Power = power.Of(item);
    }

    void SetViewLevel(Item item, byte viewLevel)
    {
        (item.ViewLevel, item.MaxViewLevel) = (viewLevel, Math.Max(viewLevel, upgrades.MaxViewLevel(item)));
        foreach (var extension in item.Extensions) extension.ViewLevel = viewLevel;
    }

    /// <summary>A number from 0 to below 1 that depends only on the arguments. <see cref="HashCode"/> would differ between runs.</summary>
    static double Roll(long id, byte choice) =>
        BitConverter.ToUInt32(SHA256.HashData([.. BitConverter.GetBytes(id), choice])) / (uint.MaxValue + 1.0);
}
