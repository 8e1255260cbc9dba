namespace Game;

/// <summary>
/// Base class of settings that are read from assets/settings/(class name).json, or from the file of that name in the active configuration
/// set's folder.
/// </summary>
public abstract class SettingsTemplate
{
    /// <summary>If true in a common file, the file is ignored and the class's defaults apply. Has no effect in a configuration set's file.</summary>
    public bool EVSettingDisabled { get; init; }
}

/// <summary>
/// Base class of settings that are decided while the game starts, without regard to the active configuration set. The build rejects a file
/// for them in a set's folder.
/// </summary>
public abstract class StartSettings : SettingsTemplate;
