namespace Game;

/// <summary>The folder in which the program keeps its log.</summary>
public sealed record LogFolder(string Path);

public sealed class LogFolderComponent(string path) : ServiceProvider<LogFolder>
{
    protected override LogFolder CreateService(IServiceLocator locator) => new(path);
}
