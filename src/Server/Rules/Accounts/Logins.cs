using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>Who plays, and how the server knows.</summary>
public sealed class Logins(World world, Push push, Welcome welcome, TimeProvider time) : IRules
{
    const ulong ProtocolVersion = 167;
    const int DevicesKept = 30, LongestPlatformId = 200;

    public bool CheckCompatibility(ulong version) => version == ProtocolVersion;

    /// <summary>-1 is nobody.</summary>
    public long WhoAmI(Session session) => session.Player?.Data.Id ?? -1;

    [Slow]
    public ReasonCode Authorize(Session session, string userEmail, string userPassword)
    {
        Player? player;
        lock (world.Gate)
        {
            player = world.Player(userEmail);
            if (player?.Login.Password is null) return ReasonCode.InvalidEmail;
            if (!player.Login.MayTry(time.GetUtcNow())) return ReasonCode.WaitAfterFailedAttempts;
        }
        if (Right(player.Login, userPassword) is not { } password) return ReasonCode.InvalidPassword;
        lock (world.Gate)
        {
            player.Login.Succeed(password);
            Enter(session, player);
        }
        return ReasonCode.Ok;
    }

    public ReasonCode AuthorizeKey(Session session, string userEmail, string platformId, string signedData)
    {
        if (world.Player(userEmail) is not { } player) return ReasonCode.KeyNotFound;
        if (player.Login.Keys.Find(key => key.PlatformId == platformId) is not { } key) return ReasonCode.KeyNotFound;
        if (!CryptographicOperations.FixedTimeEquals(key.Print, PrintOf(signedData))) return ReasonCode.KeyInvalid;
        Enter(session, player);
        return ReasonCode.Ok;
    }

    /// <summary>A guest is welcomed only now, for without a key there is no way back into the account.</summary>
    public string RegisterKey(Player player, Session session, string platformId)
    {
        if (platformId.Length > LongestPlatformId) throw new Refusal(ServerError.P_InvalidUserLK);
        var (keys, key) = (player.Login.Keys, Convert.ToHexString(RandomNumberGenerator.GetBytes(32)));
        DeleteKey(player, platformId);
        keys.Add(new(platformId, PrintOf(key)));
        if (keys.Count > DevicesKept) keys.RemoveAt(0);
        if (session.Welcomed != player) welcome.Send(session);
        return key;
    }

    public bool DeleteKey(Player player, string platformId) => player.Login.Keys.RemoveAll(key => key.PlatformId == platformId) > 0;

    public void Logout(Session session) => push.LogOut(session);

    /// <summary>The player's password, old or new, that this text is. Takes its time.</summary>
    internal static Password? Right(Login login, string text) =>
        new[] { login.Password, login.NewPassword }.FirstOrDefault(password => password?.Is(text) == true);

    void Enter(Session session, Player player)
    {
        push.LogIn(session, player);
        welcome.Send(session);
    }

    static byte[] PrintOf(string key) => SHA256.HashData(Encoding.UTF8.GetBytes(key));
}
