using Storage;

namespace Game;

/// <summary>Shows a room, an item or the world map, of which the children can be edited, and saves their layout.</summary>
public sealed partial class EntityRoot : GameComponent
{
    public required Editor_AccountDataEntityPresentation accountDataEntityPresentation { get; init; }
    public required Editor_WorldItemEntityPresentation worldItemEntityPresentation { get; init; }
    public required Editor_WorldmapEntityPresentation worldmapEntityPresentation { get; init; }
    public required WindowElement itemControls { get; init; }
    public required ItemExtensionControlScrollView itemExtensionControlScrollView { get; init; }
    public required ItemViewLevelScrollView itemViewLevelScrollView { get; init; }

    /// <summary>How much of an item and its surroundings the camera shows; larger values zoom out.</summary>
    public float viewportFactor { get; init; } = 1;

    /// <summary>Ends the program.</summary>
    public required Action quit { get; init; }

    static SimpleLayoutEditorSettings Settings => Service<UniversalSOProvider>().Get<SimpleLayoutEditorSettings>();

    protected override void Created()
    {
        EditorTemplates.AddTo(Service<UniversalObjectPool>());
        var (editor, controls) = (Events<EditorEvents>(), Events<ItemControlsEvents>());
        editor.CreateAccountData += OnCreateAccountData;
        editor.ImportAccountData += OnImportAccountData;
        editor.OpenAccountData += OnOpenAccountData;
        editor.CreateItem += OnCreateItem;
        editor.ImportItem += OnImportItem;
        editor.OpenItem += OnOpenItem;
        controls.ItemViewLevelChanged += OnItemViewLevelChanged;
        controls.ItemExtensionClicked += OnItemExtensionClicked;
        controls.FitExtensionToItem += OnFitExtensionToItem;
        editor.CreateWorldmap += OnCreateWorldmap;
        editor.ImportWorldmap += OnImportWorldmap;
        editor.OpenWorldmap += OnOpenWorldmap;
        editor.SaveCurrentEntity += OnSaveCurrentEntity;
        editor.CreateSubentity += CreateItem;
        editor.DestroySubentity += DestroyItem;
        editor.ItemClassChanged += ShowRoomInfo;
        editor.ShowInfo += OnShowInfo;
        editor.Quit += OnQuit;
    }

    void ClearEntities()
    {
        accountDataEntityPresentation.Remove();
        worldItemEntityPresentation.Remove();
        worldmapEntityPresentation.Remove();
        itemControls.Hide();
    }

    /// <summary>Announces what is shown, and lets the screen to which it belongs take the gestures.</summary>
    static void Announce<TContext>(long arg, Term name, Term info = default) where TContext : GameContext
    {
        Events<GameContextEvents>().GameContextActivated?.Invoke("", 0);
        Events<GameContextEvents>().GameContextActivated?.Invoke(typeof(TContext).Name, arg);
        Events<MenubarEvents>().EditedEntityName?.Invoke(name);
        Events<MenubarEvents>().EditedEntityInfo?.Invoke(info);
    }

    static void Ask(Term title, Term text, Action? onOk) => Events<ConfirmationDialogEvents>().Open?.Invoke(title, text, onOk, null);

    void OnSaveCurrentEntity()
    {
        if (accountDataEntityPresentation.Entity.GetPresenterElement<AccountData>() is { } room)
        {
            Ask(Terms.Editor.ConfirmationDialog_SaveRoomTitle, Terms.Editor.ConfirmationDialog_SaveRoomText.With(room.Level), SaveAccountDataLayout);
        }
        else if (worldmapEntityPresentation.Entity is not null)
        {
            Ask(Terms.Editor.ConfirmationDialog_SaveWorldmapTitle, Terms.Editor.ConfirmationDialog_SaveWorldmapText, SaveWorldmapLayout);
        }
        else if (worldItemEntityPresentation.Entity.GetPresenterElement<Item>() is { } item)
        {
            var question = Terms.Editor.ConfirmationDialog_SaveItemText.With(NameOf(item.Class), item.ViewLevel);
            Ask(Terms.Editor.ConfirmationDialog_SaveItemTitle, question, SaveItemLayout);
        }
    }

    /// <summary>Saves the cells under one or more paths. The first failure ends it and is told in a dialog.</summary>
    static void Save(params ReadOnlySpan<(string Path, IEnumerable<EntityLayout> Cells)> layouts)
    {
        foreach (var (path, cells) in layouts)
            if (!TryWrite(() => WorkingFiles.Write(path, new() { Container = [.. cells] }))) return;
    }

    static bool TryWrite(Action write)
    {
        try
        {
            write();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"A layout cannot be saved: {fault.Message}");
            Ask(Terms.Editor.Editor_SaveButton, Terms.Editor.ConfirmationDialog_NotSavedText.With(Term.Plain(fault.Message)), null);
            return false;
        }
    }

    /// <summary>Opens the folder with the working file of what is shown, or with those of items.</summary>
    void OnShowInfo()
    {
        var room = accountDataEntityPresentation.Entity.GetPresenterElement<AccountData>();
        var folder = Path.GetDirectoryName(
            room is not null ? AccountDataTestDataProvider.GetOpenContainerPath(room)
            : worldmapEntityPresentation.Entity is not null ? WorldmapTestDataProvider.GetOpenContainerPath(WorldmapGameType.GatherWeeds)
            : ItemTestDataProvider.GetOpenContainerPath(ItemTestDataProvider.GetCreateTest(1, 1)))!;
        Ask(Terms.Editor.ConfirmationDialog_InfoTitle, Terms.Editor.ConfirmationDialog_InfoText.With(Term.Plain(folder)), () =>
        {
            if (TryWrite(() => PrivateFolder.Create(folder))) FileManager.Open(folder);
        });
    }

    void OnQuit() => Ask(Terms.Editor.ConfirmationDialog_QuitTitle, Terms.Editor.ConfirmationDialog_QuitText, quit);
}
