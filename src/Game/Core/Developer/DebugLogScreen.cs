namespace Game;

/// <summary>The latest lines of the log on the screen, if the settings want it there.</summary>
public sealed class DebugLogScreen : GameComponent, IFrameStep
{
    readonly Lock gate = new();
    readonly Queue<string> output = new();
    DebugSettings settings = new();
    bool hasNews;

    public required SceneObject debugButton { get; init; }
    public required SceneObject panel { get; init; }
    public required Text text { get; init; }

    protected override void Created()
    {
        settings = Service<ConfigurationManager>().Get<DebugSettings>();
        debugButton.Active = panel.Active = settings.debugLog;
        if (!settings.debugLog) return;
        text.Content = "";
        Events<DebugLogEvents>().Write += OnWrite;
        Events<DebugLogEvents>().Toggle += () => panel.Active = !panel.Active;
    }

    /// <summary>On whatever thread has written.</summary>
    void OnWrite(string line)
    {
        lock (gate)
        {
            while (output.Count > 0 && output.Count >= settings.maximumLogLines) output.Dequeue();
            output.Enqueue(line[..Math.Clamp(settings.maximumLogLineLength, 0, line.Length)]);
            hasNews = true;
        }
    }

    void IFrameStep.FrameStep()
    {
        if (!hasNews || !panel.IsShown) return;
        lock (gate)
        {
            text.Content = string.Join('\n', output);
            hasNews = false;
        }
    }
}

public sealed class ToggleDebugButton() : EventButton<DebugLogEvents>(log => log.Toggle?.Invoke());
