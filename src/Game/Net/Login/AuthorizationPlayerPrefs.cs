namespace Game;

/// <summary>
/// The login data stored on this device. A key is valid only with its login and its platform id, so the three are saved together.
/// </summary>
public static class AuthorizationPlayerPrefs
{
    const string LastReplacedPlatform = "LastReplacedPlatform";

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

    /// <summary>The platform ids of unanswered key registrations. The server may hold keys for them that this device never received.</summary>
    internal static string[] UnansweredPlatforms
    {
        get => Stored("UnansweredPlatforms").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        set => Save("UnansweredPlatforms", string.Join(' ', value));
    }

    static Preferences Store => EVGlobal.Instance.Get<Preferences>();

    /// <summary>Saves into the backup file too, because a guest has no other way to log in.</summary>
    public static void SaveKey(string login, string platformId, string key)
    {
        KeepGuestKeyAside();
        Store.SetString("LastSuccessfulyAuthorizedUser", login);
        Store.SetString("LastUsedPlatform", platformId);
        Store.SetString("LastUsedKey", key);
        Store.SaveBothCopies();
    }

    /// <summary>Makes the guest whose key was replaced last the last login again. Does nothing if the last login is a guest's already.</summary>
    public static void RestoreGuestKey()
    {
        var platformId = Stored(LastReplacedPlatform);
        if (GuestLogin.Is(LastLoginKey) || Stored(ReplacedKey(platformId)).Split(' ', 2) is not [var login, var key]) return;
        Store.Delete(ReplacedKey(platformId));
        Store.Delete(LastReplacedPlatform);
        SaveKey(login, platformId, key);
    }

    /// <summary>
    /// Keeps a guest's login and key as "ReplacedKey.(platform id)", so that the account can be recovered. A registered player has a password,
    /// and must not leave a working key behind for the device's next user.
    /// </summary>
    static void KeepGuestKeyAside()
    {
        if (!GuestLogin.Is(LastLoginKey) || PlayerAuthorizationKey == "") return;
        Store.SetString(ReplacedKey(PlayerAuthorizationPlatform), $"{LastLoginKey} {PlayerAuthorizationKey}");
        Store.SetString(LastReplacedPlatform, PlayerAuthorizationPlatform);
    }

    static string ReplacedKey(string platformId) => $"ReplacedKey.{platformId}";

    static void Save(string name, string value)
    {
        Store.SetString(name, value);
        Store.Save();
    }

    static string Stored(string name) => Store.GetString(name);
}
