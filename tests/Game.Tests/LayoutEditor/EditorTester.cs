using System.Numerics;

namespace Tests;

/// <summary>Drives the layout editor on an empty data folder, by pressing and dragging what is visible.</summary>
sealed class EditorTester : IDisposable
{
    readonly LoggedErrors errors = new();

    public EditorTester(string language = "en")
    {
        Language.OfSystem = language;
        Scene = LayoutEditorScene.Build(Folder, () => HasQuit = true);
        Wait(0.3);
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("editor").FullName;
    public Scene Scene { get; }
    public bool HasQuit { get; private set; }

    /// <summary>The items, extensions or sectors that are shown, in the order in which they are saved.</summary>
    public T[] All<T>() where T : Component => [.. Scene.Root.All<T>().Where(component => component.Owner.IsShown)];

    public WorldItemEntityInstance Thing(byte itemClass) =>
        All<WorldItemEntityInstance>().First(thing => thing.GetPresenterElement<Item>()!.Class == itemClass);

    public string PathOf(string file) => Path.Combine(Folder, "Testing", "Layouts", file);
    public string Read(string file) => File.ReadAllText(PathOf(file));
    public List<EntityLayout> Cells(string file) => EntityLayoutContainer.Read(Read(file)).Container;

    public void Write(string file, string content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(PathOf(file))!);
        File.WriteAllText(PathOf(file), content);
    }

    public bool Sees(Term words) => Find(words).Any();

    /// <summary>Presses the control in front that shows this text.</summary>
    public void Press(Term words) => Press(Find(words).Select(text => text.FindUpwards<IClickTarget>()).OfType<Component>()
        .First(control => Scene.Reaches(control.Owner, out _)).Owner);

    public void Press(SceneObject item)
    {
        Scene.Press(item);
        Wait(0.3);
    }

    public void ChooseFile(Term entry)
    {
        Press(Terms.Editor.Editor_FileButton);
        Press(entry);
    }

    /// <summary>Creates, imports or opens a layout by the file dialog.</summary>
    public void Choose(Term action, Term type, Term entry = default)
    {
        ChooseFile(action);
        Press(type);
        if (entry != default)
        {
            var row = Find(entry).Single();
            row.FindUpwards<ScrollRect>()!.SnapTo(row.Parent!);
            Press(row.Parent!);
        }
        Press(Terms.UI.GeneralDialogs_Ok);
    }

    public void ImportRoom(int level) => Choose(Terms.Editor.Editor_ImportButton, Terms.Editor.FileDialog_RoomToggle, $"Level {level}");
    public void OpenRoom(int level) => Choose(Terms.Editor.Editor_OpenButton, Terms.Editor.FileDialog_RoomToggle, $"Level {level}");

    public void Save()
    {
        ChooseFile(Terms.Editor.Editor_SaveButton);
        Press(Terms.UI.GeneralDialogs_Ok);
    }

    public void Drag(Component item, Vector2 distance, int button = PointerId.Left)
    {
        var (start, pointer) = (Scene.MiddleOf(item.Owner), Scene.Display.Pointer);
        pointer.Down(start, button);
        for (var step = 1; step <= 10; step++) pointer.Move(start + distance * step / 10);
        pointer.Up(start + distance, button);
        Wait(0.7); // a pressed thing wobbles
    }

    /// <summary>Replaces the content of the visible input field with this number, counted from the top left.</summary>
    public void Fill(int field, string typed)
    {
        All<InputField>()[field].Focus();
        Scene.Display.Keyboard.Press(EditKey.A, KeyModifiers.Control);
        Scene.Display.Keyboard.Press(EditKey.Delete);
        foreach (var letter in typed) Scene.Display.Focus!.Type($"{letter}");
        Wait(0.02);
    }

    public void Wait(double seconds)
    {
        for (var left = seconds; left > 0; left -= 0.02) Scene.Frame(0.02);
    }

    /// <inheritdoc cref="LoggedErrors.Take"/>
    public string[] TakeErrors() => errors.Take();

    public void Dispose()
    {
        Scene.Dispose();
        Language.OfSystem = "en";
        Directory.Delete(Folder, recursive: true);
        errors.Dispose();
    }

    IEnumerable<SceneObject> Find(Term words) =>
        All<Text>().Where(text => text.Content.ToString() == words.ToString()).Select(text => text.Owner);
}
