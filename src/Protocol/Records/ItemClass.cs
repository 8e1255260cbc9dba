namespace RPC;

/// <summary>An item class as an entity with its own picture, and the values of <see cref="Item.Class"/> that have rules of their own.</summary>
public sealed record ItemClass(ushort Class)
{
    public const byte Cauldron = 1;

    public const byte Broom = 5;

    /// <summary>Items with <see cref="Item.Decoration"/> set.</summary>
    public const byte Decoration = 10;

    /// <summary>The pickaxes of the shaft event, with <see cref="Item.Special"/> set.</summary>
    public const byte Special = 12;

    public ItemClass(long itemClass) : this((ushort)itemClass) { }
}
