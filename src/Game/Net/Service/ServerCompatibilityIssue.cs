namespace Game;

/// <summary>Says that this game is too old for the server, and knows where a newer one is.</summary>
public sealed class ServerCompatibilityIssue() : EventWindow<GlobalUIEvents>((ui, open) => ui.ServerCompatibilityIssue += open, (_, _) => { })
{
    /// <summary>The game's own page, whatever the system.</summary>
    public string androidApplicationUrl { get; init; } = "https://thornwick.example/";

    protected override void Created()
    {
        base.Created();
        Events<GlobalUIEvents>().UpdateApplicationButtonClicked += () => Browser.Open(androidApplicationUrl);
    }
}

public sealed class UpdateApplicationButton() : EventButton<GlobalUIEvents>(ui => ui.UpdateApplicationButtonClicked?.Invoke());
