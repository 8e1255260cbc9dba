namespace Server;

/// <summary>The files of the server's web pages, which lie with the game's texts in each language's folder.</summary>
static class WebPages
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Data", "Texts");

    /// <summary>Returns the path of the page in this language, or in English if there is none.</summary>
    /// <param name="language">May be anything: whoever opens the page has chosen it.</param>
    public static string Find(string page, string language) =>
        Array.Find(Directory.GetFiles(Folder, $"*.{page}.html"), file => Path.GetFileName(file) == $"{language}.{page}.html")
        ?? Path.Combine(Folder, $"en.{page}.html");
}
