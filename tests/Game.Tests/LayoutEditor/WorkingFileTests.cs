namespace Tests;

/// <summary>Files and numbers that nobody wanted to write.</summary>
public sealed class WorkingFileTests
{
    [Theory]
    [InlineData("""{"Container": [{"Class": 1}""", true)]
    [InlineData("""{"Container": [null]}""", true)]
    [InlineData("null", false)]
    [InlineData(null, false)]
    public void What_cannot_be_read_is_an_empty_room_and_is_kept_when_that_is_saved(string? content, bool isKept)
    {
        using var editor = new EditorTester();
        if (content is not null) editor.Write("Rooms/layout.1.json", content);
        editor.OpenRoom(1);
        Assert.True(editor.Sees("Lounge items: 0, decorations: 0, total: 0"));
        const string error = "[EntityUtility.EditorLayoutContainer] Could not get EntityLayoutContainer at ";
        Assert.Equal(content != "null", editor.TakeErrors().Any(line => line.StartsWith(error, StringComparison.Ordinal)));

        editor.Save();
        Assert.Empty(editor.Cells("Rooms/layout.1.json"));
        if (isKept) Assert.Equal(content, editor.Read("Rooms/layout.1.json.damaged-1"));
        else Assert.Single(Directory.GetFiles(editor.PathOf("Rooms")));
    }

    [Fact]
    public void A_failed_save_is_told_and_nothing_shown_is_nothing_saved()
    {
        using var editor = new EditorTester();
        editor.ChooseFile(Terms.Editor.Editor_SaveButton);
        Assert.False(editor.Sees(Terms.UI.GeneralDialogs_Ok));
        Assert.Empty(Directory.GetFileSystemEntries(editor.Folder));

        editor.Write("Rooms", "a file where a folder should be");
        editor.ImportRoom(1);
        editor.Save();
        Assert.Single(editor.TakeErrors());
        Assert.Contains(editor.All<Text>(), text => text.Content.ToString().StartsWith("The layout is not saved."));
    }

    [Theory]
    [InlineData("en", "0.5", 0.5f)]
    [InlineData("en", "-1", -1)]
    [InlineData("en", "much", 0)]
    [InlineData("en", "", 0)]
    [InlineData("en", "NaN", 0)]
    [InlineData("en", "∞", 0)]
    [InlineData("en", "1e400", 0)]
    [InlineData("de", "0,5", 0.5f)]
    [InlineData("de", "0.5", 0)]
    public void Whatever_is_typed_becomes_a_number_that_can_be_read_back(string language, string typed, float number)
    {
        using var editor = new EditorTester(language);
        editor.Choose(Terms.Editor.Editor_ImportButton, Terms.Editor.FileDialog_ItemToggle);
        editor.Press(editor.All<ItemExtensionControlEntry>()[0].Owner);
        for (var field = 0; field < 5; field++) editor.Fill(field, typed);
        editor.Save();
        var cell = editor.Cells("Items/layout.1.1.json")[0];
        Assert.Equal((number, number, number, number), (cell.LocalPosition.X, cell.LocalPosition.Y, cell.LocalScale.X, cell.LocalScale.Y));
        Assert.Equal(number == -1 ? -1 : 0, cell.Layer);
        editor.Choose(Terms.Editor.Editor_OpenButton, Terms.Editor.FileDialog_ItemToggle);
        Assert.Equal(3, editor.All<ItemExtensionControlEntry>().Length);
    }
}
