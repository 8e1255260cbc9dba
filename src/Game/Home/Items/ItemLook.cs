namespace Game;

/// <summary>What players see of an item. Names and pictures are found by its class, type and kind.</summary>
public static class ItemLook
{
    extension(Item item)
    {
        public Term Name => new($"Entities/ItemKindLK_{item.Class:00}_{(int)item.Type}_{item.Kind:00000}");

        public Term ClassName => new($"Entities/ItemClassLK_{item.Class:00}");

        public Picture Picture => Art.Find(EntityPaths.SpritePath(item));

        /// <summary>The better common things have a colour too.</summary>
        public Rarity Rarity => item.Type switch
        {
            ItemType.Rare => Rarity.Rare,
            ItemType.Epic => Rarity.Epic,
            ItemType.Seasoned => Rarity.Royal,
            _ => item.Kind > 1 ? Rarity.Fine : Rarity.Common,
        };
    }
}
