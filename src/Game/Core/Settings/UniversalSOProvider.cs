namespace Game;

/// <summary>Provides settings by their exact type, reading each file on first request.</summary>
/// <param name="configuration">The configuration set whose files override the common ones.</param>
public sealed class UniversalSOProvider(string configuration = "")
{
    readonly Dictionary<Type, SettingsTemplate> soHub = [];

    /// <summary>Adds a settings object, unless one of its type is already present.</summary>
    public void Add(SettingsTemplate so) => soHub.TryAdd(so.GetType(), so);

    public T Get<T>() where T : SettingsTemplate, new()
    {
        if (!soHub.TryGetValue(typeof(T), out var asset)) soHub.Add(typeof(T), asset = SettingsFile.Load<T>(configuration));
        return (T)asset;
    }
}

public sealed class UniversalSOProviderComponent : ServiceProvider<UniversalSOProvider>
{
    protected override UniversalSOProvider CreateService(IServiceLocator locator) => new();
}
