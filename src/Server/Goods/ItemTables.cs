using System.Text.Json.Serialization;

namespace Server;

[Table("items")]
public sealed class ItemTable : List<ItemRow>, ICheckedTable
{
    public ItemRow Row(Item item) => Row([item.Class, (ushort)item.Type, item.Kind]);

    /// <param name="code">Class, type and kind.</param>
    public ItemRow Row(ushort[] code) => this.First(row => HasCode(row, code));

    public bool Has(ushort[] code) => code.Length == 3 && Exists(row => HasCode(row, code));

    static bool HasCode(ItemRow row, ushort[] code) => row.Class == code[0] && (ushort)row.Type == code[1] && row.Kind == code[2];

    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        Tables.Duplicates(this, row => $"item [{row.Class}, {(ushort)row.Type}, {row.Kind}]");
}

/// <param name="Value">In ingame currency. Upgrade fees and sale gains are shares of it.</param>
/// <param name="Views">The number of view levels that have a picture.</param>
public sealed record ItemRow(
    byte Class, ItemType Type, ushort Kind, double Power, double Value, MultiCurrency? Price, byte AccessLevel, byte Views, ItemSource Source);

/// <summary>Where an item comes from.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<ItemSource>))]
public enum ItemSource { Start, Shop, Craft, Letter, Season, Shaft }

/// <summary>The power that an item gains with each level and each enchantment, as a share: 0.1 is 10 %.</summary>
/// <param name="ViewAtLevel">The item level that unlocks each view level, starting with view level 1.</param>
[Table("upgrades")]
public sealed record UpgradeTable(double LevelStep, double EnchantStep, int[] ViewAtLevel);
