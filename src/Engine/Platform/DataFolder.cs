using Storage;

namespace Engine;

public static class DataFolder
{
    /// <summary>
    /// Creates the program's data folder, readable only by the current user: under AppData\Local on Windows, Library/Application Support on
    /// macOS, and XDG_DATA_HOME or ~/.local/share elsewhere.
    /// </summary>
    public static string Create(string program)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        if (home == "") throw new IOException("This user has no folder for the data of programs");
        var folder = Path.Combine(home, program);
        PrivateFolder.Create(folder);
        return folder;
    }
}
