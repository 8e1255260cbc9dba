namespace Game;

/// <summary>
/// Provides settings that differ by environment. ConfigurationSettings.json lists the configuration sets, and the first active one is used:
/// files in its folder override the common settings files.
/// </summary>
/// <param name="overrides">Settings decided at startup; they take precedence over all files.</param>
public sealed class ConfigurationManager(params SettingsTemplate[] overrides) : ServiceProvider<ConfigurationManager>
{
    public ConfigurationSet[] configurations { get; init; } = SettingsFile.Load<ConfigurationSettings>().configurations;

    internal UniversalSOProvider internalSOProvider => field ??= OpenActiveSet();

    public T Get<T>() where T : SettingsTemplate, new() => internalSOProvider.Get<T>();

    UniversalSOProvider OpenActiveSet()
    {
        var provider = new UniversalSOProvider(configurations.FirstOrDefault(set => set is { active: true })?.name ?? "");
        foreach (var asset in overrides) provider.Add(asset);
        return provider;
    }

    public sealed record ConfigurationSet(string name, bool active);
}

public sealed class ConfigurationSettings : SettingsTemplate
{
    public ConfigurationManager.ConfigurationSet[] configurations { get; init; } = [];
}
