namespace Game;

/// <summary>What those who build the game see of it besides the game.</summary>
public sealed class DebugSettings : SettingsTemplate
{
    /// <summary>The log can be read on the screen.</summary>
    public bool debugLog { get; init; }
    public bool testButton { get; init; }
    public int maximumLogLines { get; init; } = 40;
    public int maximumLogLineLength { get; init; } = 160;
}
