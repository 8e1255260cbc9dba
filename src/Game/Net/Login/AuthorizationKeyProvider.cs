namespace Game;

/// <summary>Gets a key for this device from the server, and logs the same player in with it from then on.</summary>
public sealed class AuthorizationKeyProvider : ServiceProvider<AuthorizationKeyProvider>
{
    static ILocalHub Hub => Service<ILocalHub>();

    /// <summary>Each registration has an id of its own.</summary>
    public static string GetPlatformId() => $"{Service<Preferences>().DeviceId}.{Guid.NewGuid()}";

    /// <summary>Makes a new key for the player who is logged in.</summary>
    public void GenerateAuthorizationKey(Action<bool>? postAction) => StartRoutine(Run(GenerateAuthorizationKeyAsync, success =>
    {
        postAction?.Invoke(success);
        Events<SystemEvents>().AuthKeyGenerated?.Invoke();
    }));

    /// <summary>False when the server gives no key; the one that was kept stays.</summary>
    public async Task<bool> GenerateAuthorizationKeyAsync()
    {
        var platformId = GetPlatformId();
        var key = await BusyServerCall.GetAsync(Hub.RegisterKey(platformId));
        if (string.IsNullOrEmpty(key)) return false;
        AuthorizationPlayerPrefs.KeepKey(platformId, key);
        Log.Info($"[{nameof(AuthorizationKeyProvider)}] A new key is registered for this device");
        return true;
    }

    public void AuthorizeWithKey(string email, Action<bool>? postAction) =>
        StartRoutine(Run(() => AuthorizeWithKeyAsync(email), postAction));

    /// <summary>False when there is no key or the server refuses it. Throws when the server does not answer.</summary>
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

    /// <summary>Waits for the connection as long as it takes, and then for the work. What fails counts as false.</summary>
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
