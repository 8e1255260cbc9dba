namespace Game;

/// <summary>The top of the hub module chain. Forwards calls to one active module: the network client or the tutorial's stand-in.</summary>
public sealed class GeneralNetworkHub : HubModuleBase, IDisposable
{
    const string Origin = $"[{nameof(GeneralNetworkHub)}]";

    readonly Dictionary<Type, HubModuleBase> hubs = [];

    static UniversalEventManager EventManager => EVGlobal.Instance.Get<UniversalEventManager>();

    /// <summary>Creates the modules and activates the first. A module that cannot be created is logged and skipped.</summary>
    public GeneralNetworkHub(IEnumerable<Type?> hubTypes)
    {
        foreach (var type in hubTypes)
        {
            try { CreateHub(type); }
            catch (Exception fault) { Log.Error($"{Origin} Could not create a hub of type {type}", fault); }
        }
        EventManager.Get<SystemEvents>().SwitchHub += OnSwitchHub;
        if (hubs.Count > 0) OnSwitchHub(hubs.Keys.First());
    }

    /// <summary>Adds a module, which stays inactive until <see cref="SystemEvents.SwitchHub"/> selects it.</summary>
    public void AddHub<T>() where T : HubModuleBase, new()
    {
        if (!hubs.ContainsKey(typeof(T))) hubs.Add(typeof(T), new T());
    }

    public void OnSwitchHub(Type hubType)
    {
        if (!hubs.TryGetValue(hubType, out var module))
        {
            Log.Error($"{Origin} No hub of type {hubType} exists");
            return;
        }
        Log.Info($"{Origin} Switching to hub {hubType}");
        SwitchTo(module);
    }

    public override Task<ReasonCode> AuthorizeKey(string userEmail, string platformId, string signedData)
    {
        Log.Info($"{Origin} Calling AuthorizeKey for hub of type {Current?.GetType().Name ?? "(null)"}");
        return base.AuthorizeKey(userEmail, platformId, signedData);
    }

    /// <summary>Steps inactive modules too, so that their connections stay alive.</summary>
    public override void Step()
    {
        foreach (var hub in hubs.Values) hub.Step();
    }

    public void Dispose()
    {
        foreach (var hub in hubs.Values.OfType<IDisposable>()) hub.Dispose();
    }

    void CreateHub(Type? type)
    {
        ArgumentNullException.ThrowIfNull(type);
        if (hubs.ContainsKey(type))
        {
            Log.Info($"{Origin} Hub of type {type} already exists");
            return;
        }
        Log.Info($"{Origin} Creating hub of type {type.Name}");
        var module = (HubModuleBase)Activator.CreateInstance(type)!;
        Log.Info($"{Origin} Adding hub of type {type.Name}");
        hubs.Add(type, module);
    }
}
