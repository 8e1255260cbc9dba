using System.Text.Json.Serialization;

namespace Game;

public sealed class AdsSettings : SettingsTemplate
{
    /// <summary>
    /// Tells the server of a video that was seen to its end, such as "GetWeedPad userid=1001 locationid=3", and returns what it
    /// says to that. Null when the game plays on a server that knows nothing of puppets: then there are no videos.
    /// </summary>
    [JsonIgnore]
    public Func<string, string>? ReportWatched { get; init; }
}
