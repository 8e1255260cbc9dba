namespace Game;

/// <summary>Provides settings by their exact type, reading each file on first request.</summary>
/// <param name="configuration">The configuration set whose files override the common ones.</param>
public sealed class UniversalSOProvider(string configuration = "")
{
    readonly Dictionary<Type, SettingsTemplate> soHub = [];

    /// <summary>Adds a settings object, unless one of its type is already present.</summary>
    public void Add(SettingsTemplate so) => soHub.TryAdd(so.GetType(), so);

    /// <summary>Forgets the settings of this object's type; the next request reads their file again.</summary>
    public void Remove(SettingsTemplate so) => soHub.Remove(so.GetType());

    public T Get<T>() where T : SettingsTemplate, new()
    {
        if (!soHub.TryGetValue(typeof(T), out var asset)) soHub.Add(typeof(T), asset = SettingsFile.Load<T>(configuration));
        return (T)asset;
    }

    /// <summary>Reads all files in the background.</summary>
    public async Task LoadAll()
    {
        foreach (var asset in await Task.Run(() => Registry.Settings.Select(load => load(configuration)).ToList())) Add(asset);
    }
}

/// <summary>Registers the settings of the active configuration set, the same objects that <see cref="ConfigurationManager"/> provides.</summary>
/// <param name="assets">Settings that take precedence over their files, unless they are disabled.</param>
public sealed class UniversalSOProviderComponent(params SettingsTemplate[] assets) : ServiceProvider<UniversalSOProvider>
{
    protected override UniversalSOProvider CreateService(IServiceLocator locator)
    {
        var provider = (locator.Get<ConfigurationManager>() ?? new()).internalSOProvider;
        foreach (var asset in assets.Where(asset => !asset.EVSettingDisabled)) provider.Add(asset);
        return provider;
    }
}
