/*
 * Lets the user choose a kind of layout and a class, then raises the matching editor event.
 * Create, import and open share this dialog and differ in the caption and in the action kept in
 * confirmed. Choosing a type fills the class list through that type's selector. OK runs the kept
 * action, which leads to Confirm; there the dialog closes and the chosen type decides which event
 * is raised.
 */
namespace Game;

/// <summary>Asks which layout to create, import or open.</summary>
public sealed class FileDialog : GameComponent
{
    EVEvent? confirmed;

    public required WindowElement uiElement { get; init; }
    public required Text title { get; init; }
    public required EntityTypeSelector entityTypeSelector { get; init; }
    public required Text entityClassTitle { get; init; }
    public required ScrollRect entityClassScrollView { get; init; }
    public required RoomLevelSelector roomLevel { get; init; }
    public required ItemClassSelector itemClass { get; init; }
    public required WorldmapSelector worldmap { get; init; }

    static EditorEvents Editor => Events<EditorEvents>();

    protected override void Created()
    {
        var dialog = Events<FileDialogEvents>();
        dialog.FileImport += () => Open(Terms.Editor.FileDialog_ImportTitle, FileImport);
        dialog.FileCreate += () => Open(Terms.Editor.FileDialog_CreateTitle, FileCreate);
        dialog.FileOpen += () => Open(Terms.Editor.FileDialog_OpenTitle, FileOpen);
        dialog.EntityTypeSelected += OnEntityTypeSelected;
        Events<MenubarEvents>().MenuSelected += Close;
    }

    void Open(Term caption, EVEvent action)
    {
        // Without this, opening the dialog for import after an unanswered create would let one OK
        // do both.
        CancelButtonEvents();
        uiElement.Show();
        title.Content = caption;
        // The same delegate is subscribed and remembered, so that CancelButtonEvents can remove it
        // later.
        Events<DialogEvents>().OkPressed += confirmed = action;
        Events<DialogEvents>().CancelPressed += CancelButtonEvents;
    }

    void OnEntityTypeSelected(EntityType type)
    {
        // A type without a selector here leaves the title and the list unchanged.
        if (Array.Find<EntityClassSelector>([roomLevel, itemClass, worldmap], selector => selector.EntityType == type) is not { } selector) return;
        entityClassTitle.Content = selector.Title;
        selector.FillSelectors(entityClassScrollView);
    }

    void CancelButtonEvents()
    {
        // Before the first opening confirmed is null, and removing null changes nothing.
        Events<DialogEvents>().OkPressed -= confirmed;
        Events<DialogEvents>().CancelPressed -= CancelButtonEvents;
    }

    /// <summary>
    /// The editor's events are read at the moment of confirming, so subscribers added after the
    /// dialog opened are reached too.
    /// </summary>
    void FileCreate() => Confirm(Editor.CreateAccountData, Editor.CreateItem, Editor.CreateWorldmap);
    void FileImport() => Confirm(Editor.ImportAccountData, Editor.ImportItem, Editor.ImportWorldmap);
    void FileOpen() => Confirm(Editor.OpenAccountData, Editor.OpenItem, Editor.OpenWorldmap);

    void Close()
    {
        CancelButtonEvents();
        uiElement.Hide();
    }

    void Confirm(EVEvent<byte>? room, EVEvent<byte>? item, EVEvent? map)
    {
        // The selectors are read after the window is hidden. A worldmap event carries no class,
        // unlike those for rooms and items.
        Close();
        switch (entityTypeSelector.CurrentEntityType)
        {
            case EntityType.Room: room?.Invoke(roomLevel.SelectedClass); break;
            case EntityType.Item: item?.Invoke(itemClass.SelectedClass); break;
            case EntityType.Worldmap: map?.Invoke(); break;
        }
    }
}
