namespace Game;

/// <summary>An item's display names, picture and rarity, derived from its class, type and kind.</summary>
public static class ItemLook
{
    extension(Item item)
    {
        public Term Name => new($"Entities/ItemKindLK_{item.Class:00}_{(int)item.Type}_{item.Kind:00000}");

        public Term ClassName => new($"Entities/ItemClassLK_{item.Class:00}");

        public Picture Picture => Art.Find(EntityPaths.SpritePath(item));

        /// <summary>The rarity that colours the item's card. Common items above kind 1 count as fine.</summary>
        public Rarity Rarity => item.Type switch
        {
            ItemType.Rare => Rarity.Rare,
            ItemType.Epic => Rarity.Epic,
            ItemType.Seasoned => Rarity.Royal,
            _ => item.Kind > 1 ? Rarity.Fine : Rarity.Common,
        };
    }
}
