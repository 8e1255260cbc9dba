namespace Tests;

/// <summary>The game's own layouts, and what becomes of them in the layout editor.</summary>
public sealed class ShippedLayoutTests : IDisposable
{
    readonly EditorTester editor = new();

    [Fact]
    public void Every_room_survives_import_save_and_open()
    {
        for (var level = 1; level <= 10; level++)
        {
            editor.ImportRoom(level);
            Assert.Equal(10, editor.All<EntityBorderObject>().Length);
            SavesTheSame(Shipped($"Rooms/Layouts/layout.{level}"), $"Rooms/layout.{level}.json");
            editor.OpenRoom(level);
            SavesTheSame(Shipped($"Rooms/Layouts/layout.{level}"), $"Rooms/layout.{level}.json");
        }
    }

    [Fact]
    public void Every_thing_survives_import_save_and_open_in_all_its_looks()
    {
        string[] names = ["Cauldron", "Blade", "Hat", "Wand", "Broom", "Book"];
        for (var itemClass = 1; itemClass <= names.Length; itemClass++)
            foreach (var action in (Term[])[Terms.Editor.Editor_ImportButton, Terms.Editor.Editor_OpenButton])
            {
                editor.Choose(action, Terms.Editor.FileDialog_ItemToggle, $"Class {itemClass} {names[itemClass - 1]}");
                for (var look = 1; look <= (itemClass == 1 ? 3 : 2); look++)
                {
                    editor.Press($"{look}");
                    SavesTheSame(Shipped($"Items/Layouts/layout.{itemClass}.{look}"), $"Items/layout.{itemClass}.{look}.json");
                }
            }
    }

    [Fact]
    public void The_map_survives_import_save_and_open()
    {
        foreach (var action in (Term[])[Terms.Editor.Editor_ImportButton, Terms.Editor.Editor_OpenButton])
        {
            editor.Choose(action, Terms.Editor.FileDialog_WorldmapToggle);
            Assert.Equal(30, editor.All<WorldmapSectorEntityInstance>().Length);
            for (var game = 1; game <= 3; game++) SavesTheSame(Shipped($"World/Layouts/layout.{game}"), $"Worldmap/layout.{game}.json");
        }
        editor.Choose(Terms.Editor.Editor_CreateButton, Terms.Editor.FileDialog_WorldmapToggle);
        editor.Save();
        Assert.Equal(Shipped("World/Layouts/layout.3"), editor.Read("Worldmap/layout.3.json")); // an empty map replaces nothing
    }

    public void Dispose() => editor.Dispose();

    void SavesTheSame(string shipped, string file)
    {
        if (File.Exists(editor.PathOf(file))) File.Delete(editor.PathOf(file));
        editor.Save();
        Assert.Equal(shipped, editor.Read(file));
    }

    static string Shipped(string path) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Assets", "Visuals", path + ".json"));
}
