namespace Game;

/// <summary>Offers the room levels or item classes of which a layout can be created, imported or opened.</summary>
public interface IClassSelector
{
    EntityType EntityType { get; }
    Term Title { get; }
    void FillSelectors(ScrollRect scrollView);
    byte SelectedClass { get; }
}

public abstract class EntityClassSelector : GameComponent, IClassSelector
{
    public abstract EntityType EntityType { get; }
    public abstract Term Title { get; }

    /// <summary>The chosen class, which stays chosen when the list is filled again.</summary>
    public virtual byte SelectedClass { get; private set; } = 1;

    protected abstract IEnumerable<byte> EntityClasses { get; }

    public abstract Term EntryLabel(byte i);

    public void SetSelectedClass(byte c) => SelectedClass = c;

    public virtual void FillSelectors(ScrollRect scrollView)
    {
        Debug.Log(this, "Filling selectors");
        foreach (var former in scrollView.Content.Children.ToArray())
        {
            former.Find<EntityClassEntry>()?.Clear();
            former.Destroy();
        }
        var (group, selected) = (new ToggleGroup(), default(EntityClassEntry));
        foreach (var c in EntityClasses)
        {
            var entry = EntityClassEntryView.Build().Get<EntityClassEntry>();
            entry.Setup(scrollView.Content, group, EntryLabel(c), _ => SetSelectedClass(c));
            if (c == SelectedClass) selected = entry;
        }
        selected?.SetValue(true);
        scrollView.NormalizedPosition = new(0, 1);
    }
}

public sealed class RoomLevelSelector : EntityClassSelector
{
    public override EntityType EntityType => EntityType.Room;
    public override Term Title => Terms.Editor.FileDialog_RoomTitle;
    protected override IEnumerable<byte> EntityClasses => Enumerable.Range(1, 10).Select(level => (byte)level);
    public override Term EntryLabel(byte i) => Terms.Editor.FileDialog_LevelEntry.With(i);
}

public sealed class ItemClassSelector : EntityClassSelector
{
    public override EntityType EntityType => EntityType.Item;
    public override Term Title => Terms.Editor.FileDialog_ItemTitle;
    protected override IEnumerable<byte> EntityClasses => ItemTestDataProvider.AvailableClasses();

    public override Term EntryLabel(byte i) => ClassEntry(i, Service<UniversalSOProvider>().Get<SimpleLayoutEditorSettings>().LabelOf(i)?.Name);

    internal static Term ClassEntry(byte number, string? name) =>
        name is null ? Terms.Editor.FileDialog_UnknownClassEntry.With(number) : Terms.Editor.FileDialog_ClassEntry.With(number, new Term(name));
}

/// <summary>There is one world map, so it has no classes to choose from.</summary>
public sealed class WorldmapSelector : EntityClassSelector
{
    public byte[] entityClasses { get; init; } = [];
    public override EntityType EntityType => EntityType.Worldmap;
    public override Term Title => Terms.Editor.FileDialog_WorldmapTitle;
    protected override IEnumerable<byte> EntityClasses => entityClasses;
    public override Term EntryLabel(byte i) => "";
}

/// <summary>Extensions are edited on their item, so the file dialog offers none.</summary>
public sealed class ItemExtensionClassSelector : EntityClassSelector
{
    public override EntityType EntityType => EntityType.ItemExtension;
    public override Term Title => Terms.Editor.FileDialog_ExtensionTitle;
    protected override IEnumerable<byte> EntityClasses => [];
    public override Term EntryLabel(byte i) => "";

    public byte[] ExtensionClasses(byte itemClass) => ItemExtensionTestDataProvider.AvailableClasses(itemClass);
    public Term EntryLabel(byte i, byte e) => ItemClassSelector.ClassEntry(e, ItemExtensionTestDataProvider.ExtensionName(i, e)?.Name);
}
