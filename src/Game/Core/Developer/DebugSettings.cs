namespace Game;

/// <summary>Settings of the on-screen developer tools.</summary>
public sealed class DebugSettings : SettingsTemplate
{
    /// <summary>Whether the log is shown on screen.</summary>
    public bool debugLog { get; init; }
    public bool testButton { get; init; }

    /// <summary>The file beside the log in which the events that analytics would count are written; empty for none.</summary>
    public string eventFile { get; init; } = "";
    public int maximumLogLines { get; init; }
    public int maximumLogLineLength { get; init; }
}
