using System.Text.Json.Serialization;

namespace Server;

/// <summary>A player's credentials, and the rate limits on password attempts and e-mails.</summary>
public sealed class Login
{
    const int FreeTries = 5, MaxAddresses = 1000;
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

    /// <summary>The attempts from each address since the last successful one. Not saved: a restart forgives.</summary>
    readonly Dictionary<string, int> triesFrom = [];

    /// <summary>
    /// Counts a password attempt, or returns false during the wait, which doubles with each attempt after the free ones. Attempts count
    /// before the password is checked, so that parallel attempts cannot bypass the limit. Each address has free ones of its own: the wait that
    /// strangers cause must not lock out the owner.
    /// </summary>
    public bool TryCountAttempt(DateTimeOffset now, string address)
    {
        var tries = triesFrom.GetValueOrDefault(address, triesFrom.Count < MaxAddresses ? 0 : FreeTries) + 1;
        if (tries <= FreeTries) triesFrom[address] = tries;
        if (now < NextTryAt) return tries <= FreeTries;
        var wait = TimeSpan.FromSeconds(Math.Pow(2, Math.Min(++Tries - FreeTries, 10)));
        if (Tries > FreeTries) NextTryAt = now + (wait < MaxWait ? wait : MaxWait);
        return true;
    }

    /// <summary>Keeps only the password that matched, and resets the attempt limit.</summary>
    public void AcceptPassword(Password password)
    {
        (Password, NewPassword, Tries, NextTryAt) = (password, null, 0, default);
        triesFrom.Clear();
    }
}

/// <summary>The SHA-256 hash of the random key with which one device logs in.</summary>
public sealed record DeviceKey(string PlatformId, [property: JsonPropertyName("Print")] byte[] Hash);
