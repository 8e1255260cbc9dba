using Storage;

namespace Engine;

public static class DataFolder
{
    /// <summary>
    /// Where the system wants a program to keep what belongs to one user: below AppData\Local on Windows, Library/Application
    /// Support on macOS, ~/.local/share or XDG_DATA_HOME elsewhere. Only that user can read it.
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
