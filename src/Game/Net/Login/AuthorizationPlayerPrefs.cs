namespace Game;

/// <summary>
/// The login data stored on this device. A key is valid only with the platform id it was registered for, so both are saved together.
/// </summary>
public static class AuthorizationPlayerPrefs
{
    public static string PlayerAuthorizationPlatform => Stored("LastUsedPlatform");
    public static string PlayerAuthorizationKey => Stored("LastUsedKey");

    /// <summary>The e-mail address of the player who last logged in.</summary>
    public static string LastLoginKey
    {
        get => Stored("LastSuccessfulyAuthorizedUser");
        set => Save("LastSuccessfulyAuthorizedUser", value);
    }

    public static string LastPrivacyPolicyAcceptedVersion
    {
        get => Stored("LastPrivacyPolicyAcceptedVersion");
        set => Save("LastPrivacyPolicyAcceptedVersion", value);
    }

    static Preferences Store => EVGlobal.Instance.Get<Preferences>();

    public static void SaveKey(string platformId, string key)
    {
        Store.SetString("LastUsedPlatform", platformId);
        Save("LastUsedKey", key);
    }

    static void Save(string name, string value)
    {
        Store.SetString(name, value);
        Store.Save();
    }

    static string Stored(string name) => Store.GetString(name);
}
