using static Game.AuthorizationPlayerPrefs;

namespace Game;

/// <summary>Registers a login key for this device with the server, and uses the key for later logins.</summary>
public sealed class AuthorizationKeyProvider : ServiceProvider<AuthorizationKeyProvider>
{
    /// <summary>Returns the device id plus a new GUID, so that every key registration has a unique id.</summary>
    public static string GetPlatformId() => $"{Service<Preferences>().DeviceId}.{Guid.NewGuid()}";

    /// <summary>Registers a new key for the logged-in player.</summary>
    /// <param name="login">Becomes the last login, together with the key. Null keeps the stored one.</param>
    public void GenerateAuthorizationKey(Action<bool>? postAction, string? login = null) =>
        StartRoutine(Run(() => GenerateAuthorizationKeyAsync(login), success =>
        {
            postAction?.Invoke(success);
            Events<SystemEvents>().AuthKeyGenerated?.Invoke();
        }));

    /// <summary>Returns false, keeping the stored login and key, if the server returns no key.</summary>
    public async Task<bool> GenerateAuthorizationKeyAsync(string? login = null)
    {
        var platformId = GetPlatformId();
        Log.Info("Generating key for this device"); // the platform id is part of the login, so it is not logged
        var call = LocalHub.RegisterKey(platformId);
        var key = await BusyServerCall.GetAsync(call);
        if (call?.Exception?.InnerException is ConnectionLostException) UnansweredPlatforms = [.. UnansweredPlatforms, platformId];
        if (string.IsNullOrEmpty(key)) return false;
        SaveKey(login ?? LastLoginKey, platformId, key);
        Log.Info($"[{nameof(AuthorizationKeyProvider)}] A new key is registered for this device");
        WithdrawUnansweredKeys();
        return true;
    }

    public void AuthorizeWithKey(string email, Action<bool>? postAction) =>
        StartRoutine(Run(() => AuthorizeWithKeyAsync(email), postAction));

    /// <summary>Returns false if no key is stored or the server rejects it. Throws if the call fails.</summary>
    public async Task<bool> AuthorizeWithKeyAsync(string email)
    {
        if (email == "") return false;
        var (platformId, key) = (PlayerAuthorizationPlatform, PlayerAuthorizationKey);
        var isAuthorized = platformId != "" && key != "" && await AuthorizeAsync(email, platformId, key) == ReasonCode.Ok;
        Debug.Log(this, $"Authorized: {isAuthorized}");
        if (!isAuthorized) return false;
        WithdrawUnansweredKeys();
        Events<SystemEvents>().AuthKeyGenerated?.Invoke();
        return true;
    }

    /// <summary>Withdraws the keys that never arrived, so that the server can remove a guest account that has no other.</summary>
    static void WithdrawUnansweredKeys()
    {
        foreach (var platformId in UnansweredPlatforms) WithdrawAsync(platformId).Forget("Withdrawing a key");
    }

    static async Task WithdrawAsync(string platformId)
    {
        var call = LocalHub.DeleteKey(platformId);
        await BusyServerCall.GetAsync(call);
        if (call.Exception?.InnerException is not ConnectionLostException) UnansweredPlatforms = [.. UnansweredPlatforms.Except([platformId])];
    }

    static async Task<ReasonCode> AuthorizeAsync(string email, string platformId, string key)
    {
        var call = LocalHub.AuthorizeKey(email, platformId, key);
        await BusyServerCall.TryGetAsync(call);
        return await call;
    }

    /// <summary>Waits for a connection without a timeout, runs the task and passes on its result; the default if the task throws.</summary>
    IEnumerator<Wait> Run<T>(Func<Task<T>> getTask, Action<T?>? postAction)
    {
        Debug.Log(this, "Waiting for connection...");
        while (!LocalHub.Connected) yield return Wait.Frame;
        Debug.Log(this, "Running...");
        var task = getTask();
        while (!task.IsCompleted) yield return Wait.Frame;
        if (task.Exception is { } fault) Debug.Log(this, $"Failed: {fault.InnerException}");
        postAction?.Invoke(task.IsCompletedSuccessfully ? task.Result : default);
    }
}
