namespace Game;

/// <summary>Any entry of a menu. Closes the popups before the entry does its own work.</summary>
public sealed class MenubarItem : GameComponent
{
    public void OnMenuSelected() => Events<MenubarEvents>().MenuSelected?.Invoke();

    protected override void Created() => Owner.Get<Button>().Click.Bind(OnMenuSelected);
}

public sealed class FileMenubarItem : UIButtonActor
{
    public void FilePopup() => Events<MenubarEvents>().MenubarFilePressed?.Invoke();
    protected override void OnClick() => FilePopup();
}

public sealed class EntityMenubarItem : UIButtonActor
{
    public void EntityPopup() => Events<MenubarEvents>().MenubarEntityPressed?.Invoke();
    protected override void OnClick() => EntityPopup();
}

public sealed class FileCreateMenuitem : UIButtonActor
{
    public void FileCreate() => Events<FileDialogEvents>().FileCreate?.Invoke();
    protected override void OnClick() => FileCreate();
}

public sealed class FileImportMenuitem : UIButtonActor
{
    public void FileImport() => Events<FileDialogEvents>().FileImport?.Invoke();
    protected override void OnClick() => FileImport();
}

public sealed class FileOpenMenuItem : UIButtonActor
{
    public void FileOpen() => Events<FileDialogEvents>().FileOpen?.Invoke();
    protected override void OnClick() => FileOpen();
}

public sealed class FileSaveMenuitem : UIButtonActor
{
    public void FileSave() => Events<EditorEvents>().SaveCurrentEntity?.Invoke();
    protected override void OnClick() => FileSave();
}

public sealed class FileInfoMenuItem : UIButtonActor
{
    public void FileInfo() => Events<EditorEvents>().ShowInfo?.Invoke();
    protected override void OnClick() => FileInfo();
}

public sealed class FileQuitMenuItem : UIButtonActor
{
    public void FileQuit() => Events<EditorEvents>().Quit?.Invoke();
    protected override void OnClick() => FileQuit();
}

public sealed class ItemDialogCreateMenuItem : UIButtonActor
{
    public void ItemDialogCreate() => Events<ItemDialogEvents>().Create?.Invoke();
    protected override void OnClick() => ItemDialogCreate();
}
