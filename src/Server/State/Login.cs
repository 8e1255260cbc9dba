namespace Server;

/// <summary>How a player proves who is playing.</summary>
public sealed class Login
{
    const int FreeTries = 5;
    static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(5);

    /// <summary>Null for guests, who have only the keys of their devices.</summary>
    public Password? Password { get; set; }

    /// <summary>Sent to somebody who says that the old one is forgotten. The first that is used stays.</summary>
    public Password? NewPassword { get; set; }

    public List<DeviceKey> Keys { get; set; } = [];

    /// <summary>Tries since the last right password.</summary>
    public int Tries { get; set; }

    public DateTimeOffset NextTryAt { get; set; }
    public DateTimeOffset NextMailAt { get; set; }

    /// <summary>A player who has not confirmed the address is told so now and then, not at every login.</summary>
    public DateTimeOffset NextReminderAt { get; set; }

    /// <summary>
    /// False while the player has to wait; each wait is twice as long as the one before. A try counts before it is known
    /// whether it is right, or a thousand at once would be free.
    /// </summary>
    public bool MayTry(DateTimeOffset now)
    {
        if (now < NextTryAt) return false;
        var wait = TimeSpan.FromSeconds(Math.Pow(2, Math.Min(++Tries - FreeTries, 10)));
        if (Tries > FreeTries) NextTryAt = now + (wait < LongestWait ? wait : LongestWait);
        return true;
    }

    /// <summary>The password that was right.</summary>
    public void Succeed(Password password) => (Password, NewPassword, Tries, NextTryAt) = (password, null, 0, default);
}

/// <summary>A long random key of which only the print is kept.</summary>
public sealed record DeviceKey(string PlatformId, byte[] Print);
