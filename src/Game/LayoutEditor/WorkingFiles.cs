using System.Text;
using Storage;

namespace Game;

/// <summary>The layouts that the editor saves. They lie in the program's data folder, under the same names as the game's own.</summary>
public sealed class WorkingFiles(string dataFolder) : ServiceProvider<WorkingFiles>
{
    public string PathOf(string folder, string name) => EntityUtility.NormalizePath(
        Path.Combine(dataFolder, folder, $"{EntityPaths.PathsAsset.LayoutPrefix}{name}.json"));

    /// <summary>
    /// Replaces a working file in one step, so that a failure leaves the old one as it was. One that cannot be read is kept under another name.
    /// </summary>
    public static void Write(string path, EntityLayoutContainer layout)
    {
        var fresh = PrivateFolder.WriteFresh(path, Encoding.UTF8.GetBytes(layout.Write() + "\n"));
        if (File.Exists(path) && !IsReadable(path)) File.Move(path, FreeName.For(path, "damaged"));
        PrivateFolder.MoveIntoPlace(fresh, path);
    }

    static bool IsReadable(string path)
    {
        try { return EntityLayoutContainer.Read(File.ReadAllText(path)) is not null; }
        catch (Exception fault) when (EntityLayoutContainer.IsUnreadable(fault)) { return false; }
    }
}
