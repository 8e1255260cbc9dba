namespace Game;

/// <summary>One feature unlocked by advancing from <paramref name="level"/> to the next level.</summary>
public sealed record LevelCapability(uint level, int id);

public static partial class EntityPaths
{
    public static string SpritePath(LevelCapability capability) => Sprite(PathsAsset.LevelCapabilityPathRoot, $"{capability.level}.{capability.id}");
}

public sealed class LevelCapabilitySettings : SettingsTemplate
{
    /// <summary>The ids of a level's capabilities, in display order.</summary>
    public sealed record LevelCapabilitiesList(uint level, int[] ids);

    public LevelCapabilitiesList[] levelCapabilities { get; init; } = [];
}
