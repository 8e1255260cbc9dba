namespace Game;

/// <summary>The tab with the chat of all players.</summary>
public sealed class PublicChatPanel : GameComponent
{
    public required PublicChatMessagesScrollView _publicChatMessagesScrollView { get; init; }

    public void Setup(bool on) =>
        _publicChatMessagesScrollView.Setup(on ? Account?.Id ?? 0 : 0, on).Forget("Loading the chat");
}

/// <summary>The tab with the chat of the player's school.</summary>
public sealed class SchoolChatPanel : GameComponent
{
    public required SchoolChatMessagesScrollView _schoolChatMessagesScrollView { get; init; }

    public void Setup(bool on, Action? postSetup = null) =>
        _schoolChatMessagesScrollView.Setup(on ? Account?.Id ?? 0 : 0, on, postSetup)
            .Forget("Loading the school chat");
}

/// <summary>The tab that tells where the log is, and opens its folder.</summary>
public sealed class TechnicalSupportPanel : GameComponent
{
    public required Text logFolder { get; init; }
    public required Button logFolderButton { get; init; }

    static string Folder => Service<LogFolder>().Path;

    protected override void Created() => logFolderButton.Click.AddListener(() => FileManager.Open(Folder));

    public void Setup() => logFolder.Content = Term.Plain(Folder);
}
