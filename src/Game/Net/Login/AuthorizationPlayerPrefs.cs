namespace Game;

/// <summary>
/// What this device remembers of the last login. The key and the platform id that it was made for are worth nothing
/// without each other, so they change only together.
/// </summary>
public static class AuthorizationPlayerPrefs
{
    public static string PlayerAuthorizationPlatform => Stored("LastUsedPlatform");
    public static string PlayerAuthorizationKey => Stored("LastUsedKey");

    /// <summary>The e-mail address of the last player who has logged in.</summary>
    public static string LastLoginKey
    {
        get => Stored("LastSuccessfulyAuthorizedUser");
        set => Keep("LastSuccessfulyAuthorizedUser", value);
    }

    public static string LastPrivacyPolicyAcceptedVersion
    {
        get => Stored("LastPrivacyPolicyAcceptedVersion");
        set => Keep("LastPrivacyPolicyAcceptedVersion", value);
    }

    static Preferences Store => EVGlobal.Instance.Get<Preferences>();

    public static void KeepKey(string platformId, string key)
    {
        Store.SetString("LastUsedPlatform", platformId);
        Keep("LastUsedKey", key);
    }

    static void Keep(string name, string value)
    {
        Store.SetString(name, value);
        Store.Save();
    }

    static string Stored(string name) => Store.GetString(name);
}
