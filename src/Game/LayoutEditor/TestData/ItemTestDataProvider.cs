namespace Game;

/// <summary>Invents the items that the layout editor shows.</summary>
public static class ItemTestDataProvider
{
    static SimpleLayoutEditorSettings Settings => EVGlobal.Instance.Get<UniversalSOProvider>().Get<SimpleLayoutEditorSettings>();

    public static Item GetCreateTest() => new()
    {
        Id = 1,
        Class = 1,
        Kind = 1,
        Level = 1,
        MaxLevel = 10,
        ViewLevel = 1,
        MaxViewLevel = 10,
        MaxEnchantmentLevel = 1,
    };

    /// <summary>An item with all extensions that fit its class.</summary>
    public static Item GetCreateTest(byte itemClass, byte viewLevel)
    {
        var item = GetCreateTest();
        (item.Class, item.ViewLevel) = (itemClass, viewLevel);
        item.Decoration = Settings.itemClassLabels.Any(label => label.Class == itemClass && label.Decoration);
        Debug.Log(typeof(ItemTestDataProvider), $"Item class {itemClass} is decoration: {item.Decoration}");
        item.Extensions = ItemExtensionTestDataProvider.CreateAvilableExtensions(itemClass, viewLevel);
        return item;
    }

    /// <summary>The item classes that the editor knows, in ascending order.</summary>
    public static byte[] AvailableClasses() => [.. Settings.itemClassLabels.Select(label => label.Class).Order()];

    public static EntityLayoutContainer GetImportContainer(Item item) => EntityUtility.StandardLayoutContainer(EntityPaths.LayoutPath(item));

    public static string GetOpenContainerPath(Item item) =>
        EVGlobal.Instance.Get<WorkingFiles>().PathOf(Settings.savedItemLayoutFolder, $"{item.Class}.{item.ViewLevel}");

    public static EntityLayoutContainer GetOpenContainer(Item item) => EntityUtility.EditorLayoutContainer(GetOpenContainerPath(item));
}
