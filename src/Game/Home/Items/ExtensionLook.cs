namespace Game;

/// <summary>Display names of item extensions: specific to the compatible item kind if there is one, otherwise to the item class.</summary>
public static class ExtensionLook
{
    extension(ItemExtension extension)
    {
        public Term Name => new(extension.CompatibleItemKind == 0
            ? extension.NameFor(extension.CompatibleItemClass)
            : extension.NameFor(extension.CompatibleItemClass, $"{extension.CompatibleItemType:D}", extension.CompatibleItemKind));

        /// <summary>The name of an extension installed on this item; falls back to the name for the item's class.</summary>
        public Term NameOn(Item item)
        {
            var own = extension.NameFor(item.Class, $"{item.Type:D}", item.Kind);
            return new(Language.Find(own) is null ? extension.NameFor(item.Class) : own);
        }

        string NameFor(byte itemClass, string itemType = "U", ushort itemKind = 0) =>
            $"Entities/ExtensionKindLK_{itemClass:00}_{itemType}_{itemKind:00000}_{extension.Class:00}_{extension.Kind:00000}";
    }
}
