using System.Numerics;

namespace Tests;

/// <summary>A developer changes layouts with the mouse and in the dialogs.</summary>
public sealed class EditingTests : IDisposable
{
    readonly EditorTester editor = new();

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(900, 1000)]
    public void A_dragged_thing_stays_under_the_pointer_and_the_right_button_scales_it(int width, int height)
    {
        editor.Scene.Display.Resize(width, height);
        editor.ImportRoom(1);
        var cauldron = editor.Thing(1);
        var (start, size) = (editor.Scene.MiddleOf(cauldron.Owner), cauldron.Transform.LocalScale);

        editor.Drag(cauldron, new(-90, 120));
        Assert.True(Vector2.Distance(start + new Vector2(-90, 120), editor.Scene.MiddleOf(cauldron.Owner)) < 0.5f);
        Assert.Equal(size, cauldron.Transform.LocalScale);

        editor.Drag(cauldron, new(60, 0), PointerId.Right);
        Assert.True(cauldron.Transform.LocalScale.X > 1.2f * size.X);
        editor.Drag(cauldron, new(-60, 0), PointerId.Middle);
        Assert.True(Vector2.Distance(start + new Vector2(-90, 120), editor.Scene.MiddleOf(cauldron.Owner)) < 0.5f);
        editor.Drag(cauldron, new(-3000, 0), PointerId.Right);
        Assert.True(cauldron.Transform.LocalScale.X > 0);

        var camera = editor.Scene.Display.World.Camera!;
        var before = camera.View.Center.X;
        editor.Drag(editor.All<AccountDataEntityInstance>().Single(), new(100, 0));
        Assert.Equal(before, camera.View.Center.X); // a room is shown whole, so there is nothing to scroll
    }

    [Fact]
    public void A_thing_that_is_being_scaled_stays_near_when_the_left_button_is_pressed_too()
    {
        editor.ImportRoom(1);
        var (cauldron, pointer) = (editor.Thing(1), editor.Scene.Display.Pointer);
        var start = editor.Scene.MiddleOf(cauldron.Owner);
        pointer.Down(start, PointerId.Right);
        pointer.Move(start + new Vector2(20, 0));
        pointer.Down(start + new Vector2(20, 0));
        pointer.Move(start + new Vector2(50, 0));
        Assert.True(Vector2.Distance(start, editor.Scene.MiddleOf(cauldron.Owner)) < 60);
    }

    [Fact]
    public void A_room_is_built_on_an_empty_data_folder()
    {
        editor.Choose(Terms.Editor.Editor_CreateButton, Terms.Editor.FileDialog_RoomToggle, "Level 4");
        Assert.True(editor.Sees("Lounge items: 0, decorations: 0, total: 0"));

        for (var i = 0; i < 2; i++)
        {
            editor.Press(Terms.Editor.Editor_EntityButton);
            editor.Press(Terms.Editor.CreateItemDialog_Title);
            editor.Fill(0, i == 0 ? "0.25" : "-0.25");
            editor.Press(Terms.UI.GeneralDialogs_Ok);
        }
        Assert.True(editor.Sees("Lounge items: 2, decorations: 0, total: 2"));
        Assert.Equal(2, editor.All<EntityBorderObject>().Length);

        editor.Press(editor.All<WorldItemEntityInstance>()[0].Owner);
        editor.Press(editor.All<Dropdown>()[0].Owner);
        editor.Press("Keepsake");
        Assert.True(editor.Sees("Lounge items: 1, decorations: 1, total: 2"));
        editor.Press(Terms.UI.GeneralDialogs_Ok);
        editor.Press(editor.All<WorldItemEntityInstance>()[1].Owner);
        editor.Press(Terms.Editor.Editor_DestroyButton);
        editor.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.True(editor.Sees("Lounge items: 0, decorations: 1, total: 1"));

        editor.Save();
        EntityLayout[] saved = [new() { Class = 10, LocalPosition = new(0.25f, 0, 0), LocalScale = new(0.1f, 0.1f, 1), Layer = 10, ViewClass = 10 }];
        Assert.Equal(saved, editor.Cells("Rooms/layout.4.json"));
        editor.OpenRoom(4);
        Assert.Equal(10, editor.All<WorldItemEntityInstance>().Single().GetPresenterElement<Item>()!.Class);
    }

    [Fact]
    public void Every_keystroke_moves_the_thing_and_a_drag_changes_the_numbers()
    {
        editor.ImportRoom(1);
        var hat = editor.Thing(3);
        editor.Press(hat.Owner);
        var before = (hat.Transform.LocalPosition, hat.Transform.LocalScale);
        editor.Fill(0, "0.2");
        Assert.Equal(0.2f * 25.6f, hat.Transform.LocalPosition.X, 3);
        Assert.Equal(before.LocalPosition.Y, hat.Transform.LocalPosition.Y, 3);
        Assert.Equal(before.LocalScale.X, hat.Transform.LocalScale.X, 3);

        editor.Fill(4, "95");
        Assert.True(hat.Owner.Get<Sprite>().SortingOrder > editor.Thing(1).Owner.Get<Sprite>().SortingOrder);
        Assert.True(editor.All<WorldItemExtensionEntityInstance>().Where(worn => worn.Owner.Parent == hat.Owner).All(worn => worn.Layout.Layer > 90));

        editor.Drag(hat, new(0, -100));
        Assert.NotEqual("0.2", editor.All<InputField>()[1].Content);
        Assert.Equal("0.2", editor.All<InputField>()[0].Content);
        editor.Save();
        Assert.True(editor.Cells("Rooms/layout.1.json").Single(cell => cell.Class == 3) is { Layer: 95, LocalPosition.X: 0.2f });
    }

    [Fact]
    public void A_trimming_is_fitted_and_dragged_and_its_looks_are_kept_apart()
    {
        editor.Choose(Terms.Editor.Editor_CreateButton, Terms.Editor.FileDialog_ItemToggle, "Class 1 Cauldron");
        EntityLayout[] fresh = [new() { Class = 1, ViewClass = 1 }, new() { Class = 2, ViewClass = 2 }, new() { Class = 3, ViewClass = 3 }];
        Assert.Equal(fresh, editor.Cells("Items/layout.1.1.json"));

        editor.Choose(Terms.Editor.Editor_ImportButton, Terms.Editor.FileDialog_ItemToggle, "Class 1 Cauldron");
        editor.Press("Charm");
        editor.Press(Terms.Editor.Editor_FitButton);
        var charm = editor.All<WorldItemExtensionEntityInstance>().Single(worn => worn.GetPresenterElement<ItemExtension>()!.Class == 2);
        Assert.Equal(("0", "0", "1", "1"), (Field(0), Field(1), Field(2), Field(3)));
        Assert.Equal(editor.Thing(1).Owner.Get<Sprite>().Size.X, charm.Owner.Get<Sprite>().Size.X * charm.Transform.LocalScale.X, 3);

        editor.Fill(2, "0.25");
        editor.Fill(3, "0.25");
        editor.Drag(charm, new(100, 0));
        editor.Save();
        var cell = editor.Cells("Items/layout.1.1.json").Single(cell => cell.Class == 2);
        Assert.True(cell is { LocalPosition: { X: > 0.05f, Y: 0 }, LocalScale.X: 0.25f, Layer: 1 });

        editor.Press("2");
        Assert.False(editor.Sees(Terms.Editor.Editor_FitButton));
        editor.Press("10"); // has neither a picture nor a layout of its own
        Assert.Equal(editor.Read("Items/layout.1.1.json"), editor.Read("Items/layout.1.10.json"));
        Assert.NotEqual(editor.Read("Items/layout.1.1.json"), editor.Read("Items/layout.1.2.json"));

        string Field(int index) => editor.All<InputField>()[index].Content;
    }

    [Fact]
    public void A_way_is_moved_to_another_place_and_game()
    {
        editor.Choose(Terms.Editor.Editor_ImportButton, Terms.Editor.FileDialog_WorldmapToggle);
        foreach (var way in editor.All<WorldmapSectorEntityInstance>())
        {
            if (way.GetPresenterElement<WorldmapSector>() is not { gameType: WorldmapGameType.Crafting } sector) continue;
            editor.Press(way.Owner);
            Assert.Equal($"{sector.level}", $"{editor.All<Dropdown>()[1].Label.Content}");
            editor.Press(editor.All<Dropdown>()[0].Owner);
            editor.Press(nameof(WorldmapGameType.MonsterHunt));
            editor.Press(Terms.UI.GeneralDialogs_Ok);
        }
        var moved = editor.All<WorldmapSectorEntityInstance>()[0];
        var place = moved.Layout.LocalPosition.X;
        editor.Drag(moved, new(40, 30));
        editor.Save();
        Assert.Equal([10, 0, 20], Enumerable.Range(1, 3).Select(game => editor.Cells($"Worldmap/layout.{game}.json").Count));
        Assert.Equal(place + 40 / 1920f, editor.Cells("Worldmap/layout.1.json")[0].LocalPosition.X, 4);
        Assert.All(editor.Cells("Worldmap/layout.3.json"), cell => Assert.Equal((3, 3), (cell.Layer, cell.ViewClass)));
    }

    [Fact]
    public void A_dialog_answers_once_and_closes_when_something_else_is_shown()
    {
        editor.ImportRoom(1);
        for (var i = 0; i < 2; i++) EVGlobal.Events<ItemDialogEvents>().Create!();
        editor.Wait(0.3);
        editor.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.Equal(11, editor.All<WorldItemEntityInstance>().Length);

        EVGlobal.Events<ItemDialogEvents>().Create!();
        editor.Save();
        Assert.Equal(11, editor.Cells("Rooms/layout.1.json").Count);

        EVGlobal.Events<ItemDialogEvents>().Create!();
        editor.Wait(0.3);
        editor.Press(editor.Thing(12).Owner);
        Assert.Equal(Terms.Editor.EditItemDialog_Title.ToString(), editor.All<PlaceDialog>().Single().Owner.All<Text>()[0].Content.ToString());
        editor.OpenRoom(1);
        Assert.Equal((0, 11), (editor.All<PlaceDialog>().Length, editor.All<WorldItemEntityInstance>().Length));

        editor.ChooseFile(Terms.Editor.Editor_QuitButton);
        editor.Press(Terms.UI.GeneralDialogs_Cancel);
        Assert.False(editor.HasQuit);

        editor.ChooseFile(Terms.Editor.Editor_ImportButton);
        for (var i = 0; i < 2; i++) LayoutEditorScene.AskToQuit(); // the window is closed twice
        editor.Press(Terms.UI.GeneralDialogs_Cancel);
        Assert.Equal((false, false), (editor.HasQuit, editor.Sees(Terms.Editor.FileDialog_ImportTitle)));
        LayoutEditorScene.AskToQuit();
        editor.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.True(editor.HasQuit);
    }

    public void Dispose() => editor.Dispose();
}
