/*
 * Tests how StoredFile keeps a value on disk through damage, loss, version changes and failed
 * writes, and how FolderLock admits one holder at a time. Each test works in its own temporary
 * folder, which Dispose deletes. Save and Read open a new StoredFile for each call, so what is
 * read comes from disk and not from an object's memory. Messages about trouble gather in reports,
 * and an empty list means that the file was accepted silently.
 */
using Storage;

namespace Tests;

public sealed class StorageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("storage").FullName;
    readonly List<string> reports = [];

    string Data => Path.Combine(folder, "data");
    string Notebook => Path.Combine(Data, "notes.json");

    [Fact]
    public void What_was_saved_is_there_again_and_only_its_owner_can_read_it()
    {
        // A first start without any file gives an empty value and no report.
        Assert.Empty(Open().Load().Lines);
        Save("one");
        Save("two");
        Assert.Equal("two", Read());
        Assert.Empty(reports);
        if (OperatingSystem.IsWindows()) return;
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Notebook));
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(Data));
    }

    /// <summary>
    /// The rows are a text cut off in the middle, a missing value, the wrong kind of JSON and an
    /// empty file.
    /// </summary>
    [Theory]
    [InlineData("""{"Version":1,"Value":{"Lines":["tw""")]
    [InlineData("""{"Version":1}""")]
    [InlineData("[]")]
    [InlineData("")]
    public void A_damaged_file_gives_way_to_the_one_before_and_is_kept(string damaged)
    {
        Save("one");
        Save("two");
        File.WriteAllText(Notebook, damaged);

        // The second save kept the first as the previous file, and that one now steps in.
        Assert.Equal("one", Read());
        Assert.Contains("notes.json.damaged-1", Assert.Single(reports));
        Assert.Equal(damaged, File.ReadAllText(Notebook + ".damaged-1"));

        Save("three");
        Assert.Equal("three", Read());
    }

    [Fact]
    public void Every_flipped_bit_is_detected()
    {
        Save("one");
        Save("two");
        var good = File.ReadAllBytes(Notebook);
        for (var bit = 0; bit < good.Length * 8; bit++)
        {
            var flipped = good.ToArray();
            flipped[bit / 8] ^= (byte)(1 << bit % 8);
            File.WriteAllBytes(Notebook, flipped);

            // Even a flip that leaves valid JSON must count as damage: a version of 1 can turn
            // into 3, which would otherwise pass for a newer file. The bit stands on both sides so
            // that a failure names it.
            Assert.Equal((bit, "one", bit + 1), (bit, Read(), reports.Count));
            // Makes the name free again, or the damaged copies would pile up, one per bit.
            File.Delete(Notebook + ".damaged-1");
        }
    }

    [Fact]
    public void A_missing_file_is_reported_and_so_is_the_loss_of_both()
    {
        var notes = Open();
        notes.Load();
        Save("one");
        Save("two");
        File.Delete(Notebook);
        Assert.Equal(["one"], notes.Load().Lines);
        Assert.Contains("missing", Assert.Single(reports));
        // One readable file of the two is enough. IsLost becomes true only when the previous file
        // fails as well.
        Assert.False(notes.IsLost);

        File.WriteAllText(Notebook + ".previous", "");
        Assert.Empty(notes.Load().Lines);
        Assert.True(notes.IsLost);
    }

    [Fact]
    public void An_unchanged_value_does_not_push_out_the_previous_file()
    {
        Save("one");
        Save("two");
        var previous = File.ReadAllText(Notebook + ".previous");

        var notes = Open();
        // If this save counted as a change, both files would hold "two" and the older state would
        // be gone.
        notes.Save(notes.Load());
        notes.RenewSavingTime();
        Assert.Equal(previous, File.ReadAllText(Notebook + ".previous"));
        Assert.Equal("two", Read());
    }

    [Fact]
    public void A_value_that_is_packed_while_others_are_written_changes_none_of_them()
    {
        var notes = Open();
        // The lengths go up and down to expose leftovers of a longer value, and "two" comes twice
        // to include an unchanged one.
        string[] lines = ["one", "a longer line", "two", "two", "the longest line of them all", "three"];
        var waiting = notes.Pack(new() { Lines = [lines[0]] });
        for (var i = 0; i < lines.Length; i++)
        {
            // The next value is packed before the waiting one is written. If both shared a buffer,
            // the first round would store "a longer line" instead of "one".
            var next = notes.Pack(new() { Lines = [lines[(i + 1) % lines.Length]] });
            notes.Write(waiting);
            Assert.Equal(lines[i], Read());
            waiting = next;
        }
        // Brings the previous file up to the last written value. Without it, the longest line
        // would come back after the deletion.
        notes.RenewPrevious();
        File.Delete(Notebook);
        Assert.Equal("three", Read());
    }

    [Fact]
    public void A_file_without_checksum_is_loaded_and_gets_one()
    {
        Directory.CreateDirectory(Data);
        File.WriteAllText(Notebook, """{"Version":1,"Value":{"Lines":["one"]}}""");
        var notes = Open();
        // The value is unchanged, but the file must be written all the same to gain its checksum.
        notes.Save(notes.Load());

        Assert.Equal("one", Read());
        Assert.Empty(reports);
        Assert.Contains("Checksum", File.ReadAllText(Notebook));
    }

    [Fact]
    public void An_older_file_is_loaded_even_if_no_copy_of_it_can_be_kept()
    {
        Save("one");
        // A directory takes the name meant for the copy, so the copy cannot be made there.
        Directory.CreateDirectory(Notebook + ".v1-1");
        Assert.Equal(["one"], new StoredFile<Notes>(Notebook, version: 2, reports.Add).Load().Lines);
        Assert.Empty(reports);
    }

    [Fact]
    public void A_newer_file_is_read_as_far_as_possible_and_copied_once()
    {
        var newer = """{"Version":2,"Value":{"Lines":["one"],"Colours":["blue"]}}""";
        Save("old");
        File.WriteAllText(Notebook, newer);
        Assert.Equal("one", Read());
        Assert.Equal("one", Read());

        Save("two");
        Save("three");
        // Two reads and two saves leave a single copy, which still has the field that Notes does
        // not know.
        Assert.Equal(newer, File.ReadAllText(Assert.Single(Directory.GetFiles(Data, "*.v2-*"))));
    }

    [Fact]
    public void A_failed_save_leaves_the_old_file_and_the_next_one_works()
    {
        Save("one");
        var notes = Open();
        File.WriteAllText(Notebook + ".new", "half writ"); // a power cut
        // Linux offers /dev/full, where every write fails for lack of space. Elsewhere the
        // half-written file stays in place for the next save to deal with.
        if (OperatingSystem.IsLinux())
        {
            File.Delete(Notebook + ".new");
            File.CreateSymbolicLink(Notebook + ".new", "/dev/full");
            Assert.Throws<IOException>(() => notes.Save(new() { Lines = ["two"] }));
        }
        Assert.Equal("one", Read());
        notes.Save(new() { Lines = ["two"] });
        Assert.Equal("two", Read());
    }

    [Fact]
    public void Only_one_program_can_hold_a_folder_and_other_troubles_are_told_apart()
    {
        var path = Path.Combine(folder, "lock");
        // The first lock is held until the inner attempt is over. Null means that the folder is
        // taken, while other trouble, such as a directory at the path, throws.
        using (FolderLock.TryTake(path))
            Assert.Null(FolderLock.TryTake(path));
        using var free = FolderLock.TryTake(path);
        Assert.NotNull(free);
        Assert.Throws<UnauthorizedAccessException>(() => FolderLock.TryTake(folder));
    }

    StoredFile<Notes> Open() => new(Notebook, version: 1, reports.Add);
    void Save(string line) => Open().Save(new() { Lines = [line] });
    string Read() => Assert.Single(Open().Load().Lines);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    sealed class Notes
    {
        public List<string> Lines { get; set; } = [];
    }
}
