namespace Game;

/// <summary>Shows the latest log lines on screen if <see cref="DebugSettings.debugLog"/> is set.</summary>
public sealed class DebugLogScreen : GameComponent, IFrameStep
{
    readonly Lock _sync = new();
    readonly Queue<string> output = new();
    DebugSettings settings = new();
    bool hasNewLines;

    public required SceneObject debugButton { get; init; }
    public required SceneObject panel { get; init; }
    public required Text text { get; init; }

    protected override void Created()
    {
        settings = Configuration.Get<DebugSettings>();
        debugButton.Active = panel.Active = settings.debugLog;
        if (!settings.debugLog) return;
        text.Content = "";
        Events<DebugLogEvents>().Write += OnWrite;
        Events<DebugLogEvents>().Toggle += OnToggle;
    }

    void OnToggle() => panel.Active = !panel.Active;

    /// <summary>Runs on the thread that logged the line.</summary>
    void OnWrite(string line)
    {
        lock (_sync)
        {
            while (output.Count > 0 && output.Count >= settings.maximumLogLines) output.Dequeue();
            output.Enqueue(line[..Math.Clamp(settings.maximumLogLineLength, 0, line.Length)]);
            hasNewLines = true;
        }
    }

    void IFrameStep.FrameStep()
    {
        if (!hasNewLines || !panel.IsShown) return;
        lock (_sync)
        {
            text.Content = string.Join('\n', output);
            hasNewLines = false;
        }
    }
}

public sealed class ToggleDebugButton() : EventButton<DebugLogEvents>(log => log.Toggle?.Invoke());
