namespace Game;

/// <summary>
/// Chooses the configuration set whose settings apply. ConfigurationSettings.json lists the sets, and the first active one is used: each file
/// in its folder replaces the common settings file of that name.
/// </summary>
/// <param name="overrides">Settings decided at startup; they take precedence over all files.</param>
public sealed class ConfigurationManager(params SettingsTemplate[] overrides) : ServiceProvider<ConfigurationManager>
{
    public ConfigurationSet[] configurations { get; init; } = SettingsFile.Load<ConfigurationSettings>().configurations;

    /// <summary>Also registered as a service, so that every class's settings come from the active set.</summary>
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

public sealed class ConfigurationSettings : StartSettings
{
    public ConfigurationManager.ConfigurationSet[] configurations { get; init; } = [];
}
