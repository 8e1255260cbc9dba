namespace Storage;

/// <summary>Folders and files that only their owner can read.</summary>
public static class PrivateFolder
{
    /// <summary>In milliseconds: how long another program may hold a file that is needed, and the interval between two tries.</summary>
    const int Patience = 2000, RetryInterval = 50;

    const UnixFileMode Folder = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>Does nothing if the folder exists.</summary>
    public static void Create(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else if (!Directory.Exists(path)) Directory.CreateDirectory(path, Folder);
    }

    /// <summary>
    /// Writes "(path).new" to the disk and returns that path. The caller moves it into place, so that a failure leaves the old file as it was.
    /// </summary>
    public static string WriteFresh(string path, params ReadOnlySpan<ReadOnlyMemory<byte>> content)
    {
        Create(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var fresh = path + ".new";
        try
        {
            using var file = new FileStream(fresh, ForWriting());
            foreach (var part in content) file.Write(part.Span);
            file.Flush(flushToDisk: true);
        }
        catch (IOException)
        {
            File.Delete(fresh); // frees the space, in case the disk is full
            throw;
        }
        return fresh;
    }

    /// <summary>Replaces a file by a fresh one.</summary>
    /// <param name="previous">Keeps the old file under this path.</param>
    public static void MoveIntoPlace(string fresh, string path, string? previous = null) => BePatient(() =>
    {
        if (previous is not null && File.Exists(path)) File.Replace(fresh, path, previous);
        else File.Move(fresh, path, overwrite: true);
        return true;
    });

    public static byte[] Read(string path) => BePatient(() => File.ReadAllBytes(path));

    /// <summary>Tries again for a while what fails on Windows while another program has the file open, such as a virus scanner or a backup.</summary>
    static T BePatient<T>(Func<T> use)
    {
        for (var waited = 0; ; waited += RetryInterval)
        {
            try { return use(); }
            catch (Exception fault) when (IsPassing(fault) && waited < Patience) { Thread.Sleep(RetryInterval); }
        }
    }

    static bool IsPassing(Exception fault) => OperatingSystem.IsWindows() && fault is (IOException or UnauthorizedAccessException);

    /// <summary>Options that create or overwrite a file; on Unix a new file is accessible only to its owner.</summary>
    public static FileStreamOptions ForWriting()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }
}
