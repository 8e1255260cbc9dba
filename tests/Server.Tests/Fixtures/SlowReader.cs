/*
 * Speaks the SignalR JSON protocol by hand over a bare WebSocket, so that nothing is read between
 * two calls of ReadUntil. The constructor connects, sends the handshake and logs in, and returns
 * once the answer to the login has arrived. After that, messages wait unread until the test asks.
 */
using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Tests;

/// <summary>A player's further connection, which reads only when the test says so.</summary>
sealed class SlowReader : IDisposable
{
    /// <summary>
    /// SignalR ends each JSON message with this byte, in both directions.
    /// </summary>
    const byte EndOfMessage = 0x1e;

    readonly ClientWebSocket socket = new();
    /// <summary>
    /// The time starts at construction and covers the whole life of the connection, not each call.
    /// </summary>
    readonly CancellationTokenSource hangGuard = new(HangGuard.Limit);

    /// <summary>Logs in and reads the greeting.</summary>
    public SlowReader(Uri server, string login, string key) => Task.Run(async () =>
    {
        await socket.ConnectAsync(new UriBuilder(server) { Scheme = "ws" }.Uri, hangGuard.Token);
        await SendAsync(new { protocol = "json", version = 1 });
        await SendAsync(new { type = 1, invocationId = "login", target = nameof(IServer.AuthorizeKey), arguments = new[] { login, "device", key } });
        await ReadUntilAsync("\"login\"");
    }).GetAwaiter().GetResult();

    /// <summary>Reads on up to the message with this text, and returns all that has arrived.</summary>
    public string ReadUntil(string text) => Task.Run(() => ReadUntilAsync(text)).GetAwaiter().GetResult();

    public void Dispose()
    {
        socket.Dispose();
        hangGuard.Dispose();
    }

    async Task<string> ReadUntilAsync(string text)
    {
        var (heard, sought) = (new ArrayBufferWriter<byte>(), Encoding.UTF8.GetBytes(text));
        // Stopping only at the end of a message lets the next call begin with a whole one. The
        // text is sought first, so the last byte is not looked at while the buffer is empty.
        while (heard.WrittenSpan.IndexOf(sought) < 0 || heard.WrittenSpan[^1] != EndOfMessage)
            heard.Advance((await socket.ReceiveAsync(heard.GetMemory(1 << 16), hangGuard.Token)).Count);
        return Encoding.UTF8.GetString(heard.WrittenSpan);
    }

    async Task SendAsync(object message)
    {
        byte[] bytes = [.. JsonSerializer.SerializeToUtf8Bytes(message), EndOfMessage];
        await socket.SendAsync(bytes, WebSocketMessageType.Text, endOfMessage: true, hangGuard.Token);
    }
}
