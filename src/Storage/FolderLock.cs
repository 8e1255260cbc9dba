namespace Storage;

/// <summary>Keeps a second program away from the same files. The system lets go of it when the process ends, however it ends.</summary>
public sealed class FolderLock : IDisposable
{
    /// <summary>How Windows, Linux and macOS say that somebody else has the file.</summary>
    static readonly int[] Taken = [unchecked((int)0x80070020), 11, 35];

    readonly FileStream file;

    FolderLock(FileStream file) => this.file = file;

    /// <summary>Null while another program holds it. That it cannot be taken for another reason is an exception.</summary>
    public static FolderLock? TryTake(string path)
    {
        PrivateFolder.Create(Path.GetDirectoryName(Path.GetFullPath(path))!);
        try { return new(new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)); }
        catch (IOException fault) when (Taken.Contains(fault.HResult)) { return null; }
    }

    public void Dispose() => file.Dispose();
}
