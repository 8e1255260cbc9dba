using System.Numerics;

namespace Tests;

/// <summary>Files that were saved in the layout editor and copied into the game.</summary>
public sealed class CopiedLayoutTests
{
    static readonly (string Saved, string Shipped)[] Files =
    [
        ("Rooms/layout.1.json", "Rooms/Layouts/layout.1.json"),
        ("Items/layout.1.1.json", "Items/Layouts/layout.1.1.json"),
        ("Worldmap/layout.1.json", "World/Layouts/layout.1.json"),
    ];

    [Fact]
    public void The_game_shows_what_the_editor_showed()
    {
        var shipped = Files.Select(file => (Path: PathOf(file.Shipped), Content: File.ReadAllBytes(PathOf(file.Shipped)))).ToList();
        try
        {
            var (cauldron, ribbon, field) = Edit();
            using var player = new Playtester();
            player.EnterAsGuest();
            EVGlobal.Instance.Get<HomeAccountDataProvider>().Change(account =>
                account.LoungeItems.Single(item => item.Class == 1).Extensions = ItemExtensionTestDataProvider.CreateAvilableExtensions(1, 1));
            player.The<AccountPresenter>().UpdateRoomPresentation();
            player.The<AccountPresenter>().SetRoomAnimation(false); // the cauldron breathes
            AssertSame(cauldron, PlaceOf(player.All<WorldItemEntityInstance>().Single(item => item.GetPresenterElement<Item>()?.Class == 1)));
            AssertSame(ribbon, PlaceOf(Ribbon(player.All<WorldItemExtensionEntityInstance>())));

            player.Press<WorldMapButton>();
            AssertSame(field, PlaceOf(player.All<WorldmapSectorEntityInstance>().First(way => way.Owner.IsShown)));
        }
        finally
        {
            foreach (var (path, content) in shipped) File.WriteAllBytes(path, content);
        }
    }

    /// <summary>Changes a room, a trimming and the map, copies the files and returns where everything was in the editor.</summary>
    static (Place Cauldron, Place Ribbon, Place Field) Edit()
    {
        using var editor = new EditorTester();
        editor.ImportRoom(1);
        editor.Drag(editor.Thing(1), new(-310, 77));
        editor.Drag(editor.Thing(1), new(-35, 0), PointerId.Right);
        var cauldron = PlaceOf(editor.Thing(1));
        editor.Save();

        editor.Choose(Terms.Editor.Editor_ImportButton, Terms.Editor.FileDialog_ItemToggle, "Class 1 Cauldron");
        var worn = Ribbon(editor.All<WorldItemExtensionEntityInstance>());
        editor.Drag(worn, new(44, 120));
        var ribbon = PlaceOf(worn);
        editor.Save();

        editor.Choose(Terms.Editor.Editor_ImportButton, Terms.Editor.FileDialog_WorldmapToggle);
        var way = editor.All<WorldmapSectorEntityInstance>()[0];
        editor.Drag(way, new(60, 90));
        var field = PlaceOf(way);
        editor.Save();

        foreach (var (saved, shipped) in Files) File.Copy(editor.PathOf(saved), PathOf(shipped), overwrite: true);
        return (cauldron, ribbon, field);
    }

    static string PathOf(string shipped) => Path.Combine(AppContext.BaseDirectory, "Assets", "Visuals", shipped);

    static WorldItemExtensionEntityInstance Ribbon(IEnumerable<WorldItemExtensionEntityInstance> worn) =>
        worn.Single(worn => worn.GetPresenterElement<ItemExtension>()?.Class == 1);

    static Place PlaceOf(EntityInstance entity)
    {
        var (position, scale, parent) = (entity.Transform.LocalPosition, entity.Transform.LocalScale, entity.Owner.Parent!.Get<EntityInstance>());
        return new(position.AsVector2(), entity.Owner.Get<Sprite>().Size * scale.AsVector2(), entity.Layout.Layer - parent.Layout.Layer);
    }

    static void AssertSame(Place expected, Place actual)
    {
        Assert.True(Vector2.Distance(expected.Position, actual.Position) < 0.001f, $"{actual}, not {expected}");
        Assert.True(Vector2.Distance(expected.Size, actual.Size) < 0.001f, $"{actual}, not {expected}");
        Assert.Equal(expected.Layer, actual.Layer);
    }

    sealed record Place(Vector2 Position, Vector2 Size, int Layer);
}
