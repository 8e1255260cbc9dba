namespace Engine;

/// <summary>Hands addresses to the player's browser or mail program.</summary>
public static class Browser
{
    static readonly string[] Allowed = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

    /// <summary>The window connects it to the system; without a window nothing is opened.</summary>
    public static Action<Uri> Show { get; set; } = static _ => { };

    /// <summary>
    /// False for anything but web pages and mail: addresses come from the server, and others start programs or read files.
    /// </summary>
    public static bool Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var parsed) && Allowed.Contains(parsed.Scheme))
        {
            Show(parsed);
            return true;
        }
        Log.Warning("An address is not opened: it is neither a web page nor mail"); // it may hold a secret, so it is not told
        return false;
    }
}
