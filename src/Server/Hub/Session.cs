namespace Server;

/// <summary>One connection and the player logged in on it.</summary>
public sealed class Session(string connectionId, string language = "")
{
    public string ConnectionId => connectionId;

    /// <summary>The code of the language that the client asked for when it connected; may be empty.</summary>
    public string Language => language;

    /// <summary>The code of the language that a game or a browser prefers, such as "de"; empty if it names none.</summary>
    internal static string LanguageOf(HttpContext? http) =>
        Shorten(http?.Request.GetTypedHeaders().AcceptLanguage.FirstOrDefault()?.Value.Value ?? "");

    /// <summary>Turns "de-AT" into "de", and nonsense into nothing.</summary>
    internal static string Shorten(string locale) => locale.Split('-')[0] is { Length: <= 3 } code ? code.ToLowerInvariant() : "";

    public Player? Player { get; set; }

    /// <summary>True after the disconnect. The connection's last call may still run afterwards.</summary>
    public bool IsClosed { get; set; }

    /// <summary>The player whose login pushes were last sent on this connection.</summary>
    public Player? Welcomed { get; set; }
}
