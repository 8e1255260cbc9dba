using System.Net;
using System.Net.Http.Headers;
using System.Net.WebSockets;
using Microsoft.AspNetCore.Http.Connections.Client;

namespace Game;

/// <summary>
/// Sends all requests of a connection: the negotiation, those to the addresses that its answer names, and the one that opens the WebSocket.
/// The server may lead to another host, as behind a load balancer, but passwords and keys leave this machine only encrypted.
/// </summary>
sealed class SafeLine(Uri server) : DelegatingHandler(new SocketsHttpHandler
{
    AllowAutoRedirect = false, // would not pass through here
    UseProxy = !server.IsLoopback, // a proxy could not reach loopback, and would see unencrypted traffic
})
{
    /// <summary>Largest accepted answer of the negotiation, in bytes.</summary>
    const int MaxAnswerSize = 64 << 10;

    /// <summary>Names this client to the host to which the negotiation has led.</summary>
    AuthenticationHeaderValue? authorization;

    public async ValueTask<WebSocket> OpenSocketAsync(WebSocketConnectionContext context, CancellationToken stop)
    {
        var socket = new ClientWebSocket();
        try
        {
            foreach (var (name, value) in context.Options.Headers) socket.Options.SetRequestHeader(name, value);
            if (authorization is not null) socket.Options.SetRequestHeader("Authorization", $"{authorization}");
            using var requests = new HttpMessageInvoker(this, disposeHandler: false);
            await socket.ConnectAsync(context.Uri, requests, stop);
            return socket;
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        if (!IsSafe(request.RequestUri!))
            throw new HttpRequestException(HttpRequestError.SecureConnectionError, "The server leads to an address without HTTPS");
        authorization = request.Headers.Authorization;
        var answer = await base.SendAsync(request, stop);
        if (answer.StatusCode != HttpStatusCode.SwitchingProtocols) await answer.Content.LoadIntoBufferAsync(MaxAnswerSize, stop);
        return answer;
    }

    bool IsSafe(Uri address) => address.Scheme is "https" or "wss" || (address.IsLoopback && server.IsLoopback);
}
