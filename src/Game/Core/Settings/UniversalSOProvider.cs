namespace Game;

/// <summary>Finds settings by exactly their class. The file is read when somebody first asks.</summary>
/// <param name="configuration">The configuration set whose files go before the common ones.</param>
public sealed class UniversalSOProvider(string configuration = "")
{
    readonly Dictionary<Type, SettingsTemplate> soHub = [];

    /// <summary>The first of a class stays.</summary>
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
