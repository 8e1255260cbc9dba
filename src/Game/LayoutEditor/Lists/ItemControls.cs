namespace Game;

// The two lists beside an item: its looks and its extensions.

public sealed class ItemViewLevelScrollView : GeneralEntityScrollView<Item, byte, ItemViewLevelEntry>
{
    const int MostLevels = 10;

    protected override List<byte> BuildEntityList(IEnumerable<byte>? list) => [.. Enumerable.Range(1, MostLevels).Select(level => (byte)level)];
}

public sealed class ItemViewLevelEntry : GeneralEntityButton<byte, ItemViewLevelEntry>
{
    public required Text viewLevelText { get; init; }

    static SimpleLayoutEditorSettings Settings => Service<UniversalSOProvider>().Get<SimpleLayoutEditorSettings>();

    public override void Setup(byte item)
    {
        base.Setup(item);
        viewLevelText.Content = $"{item}";
        viewLevelText.Color = Settings.viewLevelUnselectedColor;
    }

    protected internal override void SetSelected(byte item)
    {
        base.SetSelected(item);
        viewLevelText.Color = item == trackableItem ? Settings.viewLevelSelectedColor : Settings.viewLevelUnselectedColor;
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (TrackableMode) Events<ItemControlsEvents>().ItemViewLevelChanged?.Invoke(trackableItem);
    }
}

public sealed class ItemExtensionControlScrollView()
    : GeneralEntityScrollView<Item, ItemExtension, ItemExtensionControlEntry>(item => item.Extensions);

public sealed class ItemExtensionControlEntry : GeneralEntityButton<ItemExtension, ItemExtensionControlEntry>
{
    public required UIItemExtensionEntityPresentation uiItemExtensionEntityPresentation { get; init; }
    public required Text itemExtensionName { get; init; }

    public override void Setup(ItemExtension extension)
    {
        base.Setup(extension);
        uiItemExtensionEntityPresentation.Create(extension);
        itemExtensionName.Content = ItemExtensionTestDataProvider.ExtensionName(extension.CompatibleItemClass, extension.Class) ?? "";
    }

    protected override void SelectedTrackableItemAction() => Events<ItemControlsEvents>().ItemExtensionClicked?.Invoke(trackableItem);
}

public sealed class UIItemExtensionEntityPresentation : EntityPresentation<ItemExtension, UIItemExtensionEntityInstance>;
