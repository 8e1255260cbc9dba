using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>One connection and the player logged in on it.</summary>
public sealed class Session(string connectionId, string language = "")
{
    public string ConnectionId => connectionId;

    /// <summary>The code of the language that the client asked for when it connected; may be empty.</summary>
    public string Language => language;

    internal static Session Of(HubCallerContext connection)
    {
        var http = connection.GetHttpContext();
        return new(connection.ConnectionId, LanguageOf(http)) { Address = AddressOf(http?.Connection.RemoteIpAddress) };
    }

    /// <summary>The code of the language that a game or a browser prefers, such as "de"; empty if it names none.</summary>
    internal static string LanguageOf(HttpContext? http) =>
        Shorten(http?.Request.GetTypedHeaders().AcceptLanguage.FirstOrDefault()?.Value.Value ?? "");

    /// <summary>Turns "de-AT" into "de", and nonsense into nothing.</summary>
    internal static string Shorten(string locale) => locale.Split('-')[0] is { Length: <= 3 } code ? code.ToLowerInvariant() : "";

    /// <summary>Of an IPv6 address only the network: every household has a whole one, and a new address for each guess of a password.</summary>
    static string AddressOf(IPAddress? address) => address switch
    {
        null => "",
        _ when IPAddress.IsLoopback(address) => "",
        { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false } => Convert.ToHexString(address.GetAddressBytes().AsSpan(0, 8)),
        _ => $"{address}",
    };

    /// <summary>The internet address of the player's machine or household. Empty for this machine, and for a proxy on it that does not tell.</summary>
    public string Address { get; init; } = "";

    public Player? Player { get; set; }

    /// <summary>How many accounts have been opened on this connection.</summary>
    public int NewAccounts { get; set; }

    /// <summary>True after the disconnect. The connection's last call may still run afterwards.</summary>
    public bool IsClosed { get; set; }

    /// <summary>The player whose login pushes were last sent on this connection.</summary>
    public Player? Welcomed { get; set; }
}
