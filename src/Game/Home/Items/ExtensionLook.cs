namespace Game;

/// <summary>What trimmings are called: by the thing they are made for, or else by its class.</summary>
public static class ExtensionLook
{
    extension(ItemExtension extension)
    {
        public Term Name => new(extension.CompatibleItemKind == 0
            ? extension.NameFor(extension.CompatibleItemClass)
            : extension.NameFor(extension.CompatibleItemClass, $"{extension.CompatibleItemType:D}", extension.CompatibleItemKind));

        /// <summary>Of one that hangs there already.</summary>
        public Term NameOn(Item item)
        {
            var own = extension.NameFor(item.Class, $"{item.Type:D}", item.Kind);
            return new(Language.Find(own) is null ? extension.NameFor(item.Class) : own);
        }

        string NameFor(byte itemClass, string itemType = "U", ushort itemKind = 0) =>
            $"Entities/ExtensionKindLK_{itemClass:00}_{itemType}_{itemKind:00000}_{extension.Class:00}_{extension.Kind:00000}";
    }
}
