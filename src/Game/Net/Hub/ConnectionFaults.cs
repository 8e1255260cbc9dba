using System.Net;
using System.Net.WebSockets;

namespace Game;

/// <summary>Why the game cannot connect.</summary>
static class ConnectionFaults
{
    /// <summary>What the player can do about it; null if it may help to wait, as when nobody answers.</summary>
    public static Term? Explain(Exception fault) => fault switch
    {
        HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError } => ExplainInsecurity(Describe(fault)),
        HttpRequestException { StatusCode: < HttpStatusCode.InternalServerError } // others come from a proxy whose server is not running
            or HttpRequestException { HttpRequestError: HttpRequestError.InvalidResponse }
            or InvalidDataException or WebSocketException { WebSocketErrorCode: WebSocketError.NotAWebSocket } => Terms.UI.NoVillageThere,
        _ => default(Term?)
    };

    /// <summary>The messages of the exception and its causes, for the log.</summary>
    public static string Describe(Exception fault) =>
        fault.InnerException is { } cause && !fault.Message.Contains(cause.Message) ? $"{fault.Message} {Describe(cause)}" : fault.Message;

    /// <summary>The names of what is wrong with a certificate stand only in the message. A wrong host hides the other mistakes.</summary>
    static Term ExplainInsecurity(string message) =>
        message.Contains("RemoteCertificateNameMismatch") ? Terms.UI.CertificateOfAnotherServer
        : message.Contains("NotTimeValid") ? Terms.UI.CertificateOutOfDate
        : message.Contains("certificate is invalid") ? Terms.UI.CertificateNotTrusted
        : Terms.UI.NoSecureConnection;
}
