using System.Text.Json.Serialization;

namespace Server;

/// <summary>A player's credentials, and the rate limits on password attempts and e-mails.</summary>
public sealed class Login
{
    const int FreeTries = 5, MaxStrangers = 100, MaxHomes = 10;
    static readonly TimeSpan MaxWait = TimeSpan.FromMinutes(5);

    /// <summary>Null for guests, who log in only with device keys.</summary>
    public Password? Password { get; set; }

    /// <summary>The password sent by a reset. Both passwords are valid until one of them is used.</summary>
    public Password? NewPassword { get; set; }

    public List<DeviceKey> Keys { get; set; } = [];

    /// <summary>True for a new guest until the first call after the first login. Only such an account is ever removed.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public bool IsUnused { get; set; }

    /// <summary>Password attempts since the last successful one.</summary>
    public int Tries { get; set; }

    public DateTimeOffset NextTryAt { get; set; }

    [JsonPropertyName("NextMailAt")]
    public DateTimeOffset NextEmailAt { get; set; }

    /// <summary>The earliest time for the next reminder to confirm the e-mail address.</summary>
    public DateTimeOffset NextReminderAt { get; set; }

    /// <summary>Where the player was logged in last. Like the attempts, this is not saved: the game logs in by key after a restart.</summary>
    readonly List<string> homes = [];

    /// <summary>The failed attempts from each address, up to the free ones.</summary>
    readonly Dictionary<string, int> triesFrom = [];

    public bool IsHome(string address) => homes.Contains(address);

    /// <summary>
    /// Counts a password attempt, or returns false during the wait, which doubles with each attempt after the free ones. Attempts count
    /// before the password is checked, so that parallel attempts cannot bypass the limit. An address has free ones of its own, because the wait
    /// that strangers cause must not lock out the owner. Only some strangers do, because one of them can have thousands of addresses.
    /// </summary>
    public bool TryCountAttempt(DateTimeOffset now, string address)
    {
        var tries = triesFrom.GetValueOrDefault(address, triesFrom.Count < MaxStrangers || IsHome(address) ? 0 : FreeTries);
        var isFree = tries < FreeTries;
        if (isFree) triesFrom[address] = tries + 1;
        if (now < NextTryAt) return isFree;
        var wait = TimeSpan.FromSeconds(Math.Pow(2, Math.Min(++Tries - FreeTries, 10)));
        if (Tries > FreeTries) NextTryAt = now + (wait < MaxWait ? wait : MaxWait);
        return true;
    }

    /// <summary>Keeps only the password that matched, and ends the wait.</summary>
    public void AcceptPassword(Password password) => (Password, NewPassword, Tries, NextTryAt) = (password, null, 0, default);

    /// <summary>Call it at each login, by key or password. The address has its free attempts again.</summary>
    public void RememberHome(string address)
    {
        triesFrom.Remove(address);
        homes.Remove(address);
        homes.Add(address);
        if (homes.Count <= MaxHomes) return;
        triesFrom.Remove(homes[0]);
        homes.RemoveAt(0);
    }
}

/// <summary>The SHA-256 hash of the random key with which one device logs in.</summary>
public sealed record DeviceKey(string PlatformId, [property: JsonPropertyName("Print")] byte[] Hash);
