namespace Game;

/// <summary>Base class of settings that are read from assets/settings/(class name).json.</summary>
public abstract class SettingsTemplate
{
    /// <summary>If true, the file is ignored and the class's defaults apply. Has no effect when loading for a configuration set.</summary>
    public bool EVSettingDisabled { get; init; }
}
