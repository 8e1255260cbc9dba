namespace Game;

/// <summary>Registers a login key for this device with the server, and uses the key for later logins.</summary>
public sealed class AuthorizationKeyProvider : ServiceProvider<AuthorizationKeyProvider>
{
    static ILocalHub Hub => Service<ILocalHub>();

    /// <summary>Returns the device id plus a new GUID, so that every key registration has a unique id.</summary>
    public static string GetPlatformId() => $"{Service<Preferences>().DeviceId}.{Guid.NewGuid()}";

    /// <summary>Registers a new key for the logged-in player.</summary>
    public void GenerateAuthorizationKey(Action<bool>? postAction) => StartRoutine(Run(GenerateAuthorizationKeyAsync, success =>
    {
        postAction?.Invoke(success);
        Events<SystemEvents>().AuthKeyGenerated?.Invoke();
    }));

    /// <summary>Returns false, keeping the stored key, if the server returns no key.</summary>
    public async Task<bool> GenerateAuthorizationKeyAsync()
    {
        var platformId = GetPlatformId();
        var key = await BusyServerCall.GetAsync(Hub.RegisterKey(platformId));
        if (string.IsNullOrEmpty(key)) return false;
        AuthorizationPlayerPrefs.SaveKey(platformId, key);
        Log.Info($"[{nameof(AuthorizationKeyProvider)}] A new key is registered for this device");
        return true;
    }

    public void AuthorizeWithKey(string email, Action<bool>? postAction) =>
        StartRoutine(Run(() => AuthorizeWithKeyAsync(email), postAction));

    /// <summary>Returns false if no key is stored or the server rejects it. Throws if the call fails.</summary>
    public async Task<bool> AuthorizeWithKeyAsync(string email)
    {
        if (email == "") return false;
        var (platformId, key) = (AuthorizationPlayerPrefs.PlayerAuthorizationPlatform, AuthorizationPlayerPrefs.PlayerAuthorizationKey);
        var isAuthorized = platformId != "" && key != "" && await AuthorizeAsync(email, platformId, key) == ReasonCode.Ok;
        Debug.Log(this, $"Authorized: {isAuthorized}");
        if (isAuthorized) Events<SystemEvents>().AuthKeyGenerated?.Invoke();
        return isAuthorized;
    }

    static async Task<ReasonCode> AuthorizeAsync(string email, string platformId, string key)
    {
        var call = Hub.AuthorizeKey(email, platformId, key);
        await BusyServerCall.TryGetAsync(call);
        return await call;
    }

    /// <summary>Waits for a connection without a timeout, runs the task and passes on its result; false if the task throws.</summary>
    IEnumerator<Wait> Run(Func<Task<bool>> getTask, Action<bool>? postAction)
    {
        Debug.Log(this, "Waiting for connection...");
        while (!Hub.Connected) yield return Wait.Frame;
        Debug.Log(this, "Running...");
        var task = getTask();
        while (!task.IsCompleted) yield return Wait.Frame;
        postAction?.Invoke(task is { IsCompletedSuccessfully: true, Result: true });
    }
}
