namespace Game;

/// <summary>The window that reports that this client is too old for the server, with a button that opens the download page.</summary>
public sealed class ServerCompatibilityIssue() : EventWindow<GlobalUIEvents>((ui, open) => ui.ServerCompatibilityIssue += open, (_, _) => { })
{
    /// <summary>The download page. Despite the name, it is used on every platform.</summary>
    public string androidApplicationUrl { get; init; } = "https://thornwick.example/";

    protected override void Created()
    {
        base.Created();
        Events<GlobalUIEvents>().UpdateApplicationButtonClicked += () => Browser.Open(androidApplicationUrl);
    }
}

public sealed class UpdateApplicationButton() : EventButton<GlobalUIEvents>(ui => ui.UpdateApplicationButtonClicked?.Invoke());
