namespace Game;

/// <summary>The top of the hub module chain. Forwards calls to one active module: the network client or the tutorial's stand-in.</summary>
public sealed class GeneralNetworkHub : HubModuleBase, IDisposable
{
    readonly Dictionary<Type, HubModuleBase> hubs = [];

    /// <summary>Creates the modules and activates the first. A module whose constructor throws is logged and skipped.</summary>
    public GeneralNetworkHub(IEnumerable<Type> hubTypes)
    {
        foreach (var type in hubTypes.Distinct())
        {
            try { hubs.Add(type, (HubModuleBase)Activator.CreateInstance(type)!); }
            catch (Exception fault) { Log.Error($"[{nameof(GeneralNetworkHub)}] Could not create a hub of type {type.Name}", fault); }
        }
        EVGlobal.Events<SystemEvents>().SwitchHub += OnSwitchHub;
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
            Log.Error($"[{nameof(GeneralNetworkHub)}] No hub of type {hubType.Name} exists");
            return;
        }
        Log.Info($"[{nameof(GeneralNetworkHub)}] Switching to hub {hubType.Name}");
        SwitchTo(module);
    }

    public override Task<ReasonCode> AuthorizeKey(string userEmail, string platformId, string signedData)
    {
        Log.Info($"[{nameof(GeneralNetworkHub)}] Calling AuthorizeKey for hub of type {Current?.GetType().Name}");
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
}
