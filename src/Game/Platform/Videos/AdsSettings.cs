using System.Text.Json.Serialization;

namespace Game;

public sealed class AdsSettings : StartSettings
{
    /// <summary>The game's key at an ad network. Not used, because the game shows videos of its own.</summary>
    public string adsAppKey { get; init; } = "";

    /// <summary>
    /// Reports a completed video to the server, such as "GetWeedPad userid=1001 locationid=3", and returns the response. Null when the
    /// server does not accept such reports; videos are then unavailable.
    /// </summary>
    [JsonIgnore]
    public Func<string, string>? ReportWatched { get; init; }
}
