using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Logs players in by password or device key, and manages the device keys.</summary>
public sealed class Logins(World world, Push push, Welcome welcome, AbandonedGuests abandonedGuests, TimeProvider time) : IRules
{
    const ulong ProtocolVersion = 167;
    const int MaxDeviceKeys = 30, MaxPlatformIdLength = 200;

    public bool CheckCompatibility(ulong version) => version == ProtocolVersion;

    /// <summary>The id of the logged-in player, or -1.</summary>
    public long WhoAmI(Session session) => session.Player?.Data.Id ?? -1;

    [Slow]
    public ReasonCode Authorize(Session session, string userEmail, string userPassword)
    {
        Player? player;
        bool mayTry;
        lock (world.Lock)
        {
            player = world.Player(userEmail);
            if (player?.Login.Password is null) return ReasonCode.InvalidEmail;
            mayTry = player.Login.TryCountAttempt(time.GetUtcNow(), session.Address);
        }
        var password = mayTry ? FindMatchingPassword(player.Login, userPassword) : FindMailedPassword(player.Login, userPassword);
        if (password is null) return mayTry ? ReasonCode.InvalidPassword : ReasonCode.WaitAfterFailedAttempts;
        lock (world.Lock)
        {
            player.Login.AcceptPassword(password);
            LogIn(session, player);
        }
        return ReasonCode.Ok;
    }

    public ReasonCode AuthorizeKey(Session session, string userEmail, string platformId, string signedData)
    {
        if (world.Player(userEmail) is not { } player) return ReasonCode.KeyNotFound;
        if (player.Login.Keys.Find(key => key.PlatformId == platformId) is not { } key) return ReasonCode.KeyNotFound;
        if (!CryptographicOperations.FixedTimeEquals(key.Hash, HashOf(signedData))) return ReasonCode.KeyInvalid;
        LogIn(session, player);
        return ReasonCode.Ok;
    }

    /// <summary>A new guest gets the login pushes only here, because without a key the guest could not log in again.</summary>
    public string RegisterKey(Player player, Session session, string platformId)
    {
        if (platformId.Length > MaxPlatformIdLength) throw new Refusal(ServerError.P_InvalidUserLK);
        var (keys, key) = (player.Login.Keys, Convert.ToHexString(RandomNumberGenerator.GetBytes(32)));
        RemoveKey(player, platformId);
        keys.Add(new(platformId, HashOf(key)));
        if (keys.Count > MaxDeviceKeys) keys.RemoveAt(0);
        if (session.Welcomed != player) welcome.Send(session);
        return key;
    }

    public bool DeleteKey(Player player, string platformId)
    {
        abandonedGuests.OnKeyWithdrawn(player, platformId);
        return RemoveKey(player, platformId);
    }

    public void Logout(Session session) => push.LogOut(session);

    /// <summary>Returns the current or the reset password if the text matches it, else null. Slow: call it outside the world's lock.</summary>
    internal static Password? FindMatchingPassword(Login login, string text) =>
        login.Password?.Matches(text) == true ? login.Password : FindMailedPassword(login, text);

    /// <summary>Nobody can guess that password. So it is always accepted, which lets the owner in wherever others keep guessing.</summary>
    static Password? FindMailedPassword(Login login, string text) => login.NewPassword is { } mailed && mailed.Matches(text) ? mailed : null;

    void LogIn(Session session, Player player)
    {
        push.LogIn(session, player);
        welcome.Send(session);
    }

    static bool RemoveKey(Player player, string platformId) => player.Login.Keys.RemoveAll(key => key.PlatformId == platformId) > 0;

    static byte[] HashOf(string key) => SHA256.HashData(Encoding.UTF8.GetBytes(key));
}
