namespace Game;

/// <summary>
/// Settings that depend on where and for whom the game runs. ConfigurationSettings.json names the sets of them: the first
/// active one counts. Its folder holds what is different there; everything else is common to all.
/// </summary>
/// <param name="settled">What was settled before the game began; it goes before all files.</param>
public sealed class ConfigurationManager(params SettingsTemplate[] settled) : ServiceProvider<ConfigurationManager>
{
    public ConfigurationSet[] configurations { get; init; } = SettingsFile.Load<ConfigurationSettings>().configurations;

    UniversalSOProvider internalSOProvider => field ??= OpenActiveSet();

    public T Get<T>() where T : SettingsTemplate, new() => internalSOProvider.Get<T>();

    UniversalSOProvider OpenActiveSet()
    {
        var provider = new UniversalSOProvider(configurations.FirstOrDefault(set => set is { active: true })?.name ?? "");
        foreach (var asset in settled) provider.Add(asset);
        return provider;
    }
}

public sealed record ConfigurationSet(string name, bool active);

public sealed class ConfigurationSettings : SettingsTemplate
{
    public ConfigurationSet[] configurations { get; init; } = [];
}
