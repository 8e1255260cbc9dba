namespace Game;

/// <summary>The window that reports that this client is too old for the server, with a button that opens the download page.</summary>
public sealed class ServerCompatibilityIssue() : EventWindow<GlobalUIEvents>((ui, open) => ui.ServerCompatibilityIssue += open, (_, _) => { })
{
    const string WebPage = "https://thornwick.example/";

    // The download pages by platform. The game is in no store, so all are its web page; the button always opens the first.
    public string androidApplicationUrl { get; init; } = WebPage;
    public string iosApplicationUrl { get; init; } = WebPage;
    public string otherApplicationUrl { get; init; } = WebPage;

    protected override void Created()
    {
        base.Created();
        Events<GlobalUIEvents>().UpdateApplicationButtonClicked += OnUpdateApplicationButtonClicked;
    }

    void OnUpdateApplicationButtonClicked() => Events<GlobalUIEvents>().ShowPage(androidApplicationUrl);
}

public sealed class UpdateApplicationButton() : EventButton<GlobalUIEvents>(ui => ui.UpdateApplicationButtonClicked?.Invoke());
