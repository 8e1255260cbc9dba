namespace Game;

/// <summary>What this device remembers of each player's school chat.</summary>
static class ChatNotificationPrefs
{
    const string LastSeenKey = "LastSeenSchoolChat", LastReceivedKey = "LastReceivedSchoolMessage";

    /// <summary>When the player last looked at the school chat; <see cref="DateTime.MaxValue"/> if never, so that nothing counts as unseen.</summary>
    public static DateTime LastSeenSchoolChat
    {
        get => Read(LastSeenKey, DateTime.MaxValue);
        set => Write(LastSeenKey, value);
    }

    /// <summary>The time of the newest school message that has arrived.</summary>
    public static DateTime LastReceivedSchoolMessage
    {
        get => Read(LastReceivedKey, DateTime.MinValue);
        set => Write(LastReceivedKey, value);
    }

    static long UserId => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data?.Id ?? -1;

    static DateTime Read(string key, DateTime otherwise) =>
        UserValues.Get<long?>(key, UserId, null) is { } packed ? PackedDate.Read(packed) : otherwise;

    static void Write(string key, DateTime date) => UserValues.Set(key, UserId, PackedDate.Write(date));
}
