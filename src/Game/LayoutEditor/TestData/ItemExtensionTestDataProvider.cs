namespace Game;

/// <summary>Invents the extensions of the layout editor's items. An item class without a label has none.</summary>
public static class ItemExtensionTestDataProvider
{
    static SimpleLayoutEditorSettings Settings => EVGlobal.Instance.Get<UniversalSOProvider>().Get<SimpleLayoutEditorSettings>();

    /// <summary>The extension classes that fit an item class, in ascending order.</summary>
    public static byte[] AvailableClasses(byte itemClass) => [.. LabelsOf(itemClass).Select(label => label.Class).Order()];

    public static List<ItemExtension> CreateAvilableExtensions(byte itemClass, byte viewLevel) =>
    [
        .. LabelsOf(itemClass).Select(label => new ItemExtension
        {
            Class = label.Class,
            Kind = label.ExtSample.ExtKind,
            CompatibleItemClass = itemClass,
            CompatibleItemType = label.ExtSample.ItemType,
            CompatibleItemKind = label.ExtSample.ItemKind,
            ViewLevel = viewLevel,
        })
    ];

    /// <summary>The name of an extension class; null if there is none.</summary>
    public static Term? ExtensionName(byte itemClass, byte extensionClass) =>
        LabelsOf(itemClass).FirstOrDefault(label => label.Class == extensionClass) is { } label ? new Term(label.Name) : default(Term?);

    static SimpleLayoutEditorSettings.ItemExtensionLabel[] LabelsOf(byte itemClass) => Settings.LabelOf(itemClass)?.Extensions ?? [];
}
