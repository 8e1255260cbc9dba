namespace Storage;

/// <summary>
/// A lock file that keeps a second process out of a folder. The operating system releases it when the process ends, even in a crash.
/// </summary>
public sealed class FolderLock : IDisposable
{
    /// <summary>The error codes for a file locked by another process on Windows, Linux and macOS.</summary>
    static readonly int[] LockedErrorCodes = [unchecked((int)0x80070020), 11, 35];

    readonly FileStream file;

    FolderLock(FileStream file) => this.file = file;

    /// <summary>Null if another process holds the lock. Any other failure throws.</summary>
    public static FolderLock? TryTake(string path)
    {
        PrivateFolder.Create(Path.GetDirectoryName(Path.GetFullPath(path))!);
        try { return new(new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)); }
        catch (IOException fault) when (LockedErrorCodes.Contains(fault.HResult)) { return null; }
    }

    public void Dispose() => file.Dispose();
}
