namespace Engine;

/// <summary>Opens URLs in the player's browser or mail program.</summary>
public static class Browser
{
    static readonly string[] Allowed = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

    /// <summary>Opens a URL through the operating system and returns whether that worked. Set by the game window.</summary>
    public static Func<Uri, bool> Show { get; set; } = static _ => false;

    /// <summary>
    /// Opens an http, https or mailto URL. Returns false if there is no browser, and for any other URL, because URLs come from the server and
    /// other schemes can start programs or read files.
    /// </summary>
    public static bool Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var parsed) && Allowed.Contains(parsed.Scheme)) return Show(parsed);
        Log.Warning("An address is not opened: it is neither a web page nor mail"); // the URL may contain a secret, so it is not logged
        return false;
    }
}
