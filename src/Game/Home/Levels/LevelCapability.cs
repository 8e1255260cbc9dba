namespace Game;

/// <summary>One of the things that the step from a level to the next brings.</summary>
public sealed record LevelCapability(uint level, int id);

public sealed class LevelCapabilitySettings : SettingsTemplate
{
    /// <summary>In the order in which they are shown.</summary>
    public sealed record LevelCapabilitiesList(uint level, int[] ids);

    public LevelCapabilitiesList[] levelCapabilities { get; init; } = [];
}
