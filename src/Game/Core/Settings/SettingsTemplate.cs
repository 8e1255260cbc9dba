namespace Game;

/// <summary>Numbers and tables that are tuned without touching code: assets/settings/(class name).json.</summary>
public abstract class SettingsTemplate
{
    /// <summary>Leaves the common file out: the class's own values count. Configuration sets do not ask.</summary>
    public bool EVSettingDisabled { get; init; }
}
