namespace Engine;

/// <summary>Opens folders in the system's file manager.</summary>
public static class FileManager
{
    /// <summary>Passes a file URL to the operating system and returns whether that worked. Set by the game window; does nothing by default.</summary>
    public static Func<Uri, bool> Show { get; set; } = static _ => true;

    /// <summary>Opens an existing folder. Returns false for any other path, because opening a file could run it.</summary>
    public static bool Open(string folder)
    {
        if (Directory.Exists(folder) && Show(AddressOf(folder))) return true;
        Log.Warning($"The folder '{folder}' cannot be opened");
        return false;
    }

    /// <summary>Escapes percent signs first, because <see cref="UriBuilder"/> would take them for escapes.</summary>
    static Uri AddressOf(string folder) =>
        new UriBuilder(Uri.UriSchemeFile, "") { Path = Path.GetFullPath(folder).Replace("%", "%25") }.Uri;
}
