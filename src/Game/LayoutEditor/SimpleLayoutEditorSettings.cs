using SkiaSharp;

namespace Game;

/// <summary>Where the layout editor keeps its working files, and the item classes and extensions that it shows.</summary>
public sealed class SimpleLayoutEditorSettings : SettingsTemplate
{
    // Folders inside the program's data folder.
    public string savedRoomLayoutFolder { get; init; } = "Testing/Layouts/Rooms";
    public string savedWorldmapLayoutFolder { get; init; } = "Testing/Layouts/Worldmap";
    public string savedItemLayoutFolder { get; init; } = "Testing/Layouts/Items";

    public ItemClassLabel[] itemClassLabels { get; init; } = [];

    public SKColor viewLevelSelectedColor { get; init; }
    public SKColor viewLevelUnselectedColor { get; init; }

    public ItemClassLabel? LabelOf(byte itemClass) => itemClassLabels.FirstOrDefault(label => label.Class == itemClass);

    /// <param name="Name">The key of the class's name.</param>
    /// <param name="Decoration">Whether items of this class are decorations.</param>
    public sealed record ItemClassLabel(byte Class, string Name, bool Decoration = false)
    {
        /// <summary>The extensions that the editor puts on items of this class.</summary>
        public ItemExtensionLabel[] Extensions { get; init; } = [];
    }

    /// <param name="Name">The key of the extension class's name.</param>
    public sealed record ItemExtensionLabel(byte Class, string Name, Sample ExtSample);

    /// <summary>The values that choose an extension's picture.</summary>
    public sealed record Sample(ItemType ItemType, ushort ItemKind, ushort ExtKind);
}
