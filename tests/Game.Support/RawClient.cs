using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Tests;

/// <summary>A connection without the game's network layer. It reads only while it is told to, and can come from any address.</summary>
sealed class RawClient : IDisposable
{
    const char EndOfMessage = '\u001e';

    readonly ClientWebSocket socket = new();
    readonly CancellationTokenSource hangGuard = new(HangGuard.Limit);
    int calls;

    /// <param name="address">The client's internet address, as a proxy on this machine would tell it.</param>
    public static async Task<RawClient> ConnectAsync(Uri server, string? address = null)
    {
        var client = new RawClient();
        if (address is not null) client.socket.Options.SetRequestHeader("X-Forwarded-For", address);
        await client.socket.ConnectAsync(new UriBuilder(server) { Scheme = "ws" }.Uri, client.hangGuard.Token);
        await client.SendAsync(new { protocol = "json", version = 1 });
        return client;
    }

    /// <summary>Makes a call and reads everything up to its answer.</summary>
    public async Task<T> AskAsync<T>(string call, params object[] arguments)
    {
        await CallAsync(call, arguments);
        var start = $$"""{"type":3,"invocationId":"{{calls}}",""";
        var answer = (await ReadUntilAsync(start)).Split(EndOfMessage).Last(message => message.StartsWith(start, StringComparison.Ordinal));
        var members = JsonElement.Parse(answer);
        return members.TryGetProperty("result", out var result)
            ? result.Deserialize<T>(WireFormat.Options)!
            : throw new InvalidOperationException($"{call}: {members.GetProperty("error")}");
    }

    /// <summary>Makes a call without reading its answer.</summary>
    public Task CallAsync(string call, params object[] arguments) => SendAsync(Invocation(call, arguments));

    /// <summary>Makes a call many times at once, without reading the answers.</summary>
    public Task FloodAsync(string call, int times) => SendAsync([.. Enumerable.Range(0, times).Select(_ => Invocation(call))]);

    /// <summary>Reads on up to the end of the message with this text, and returns all that has arrived.</summary>
    public async Task<string> ReadUntilAsync(string text)
    {
        var (heard, sought) = (new ArrayBufferWriter<byte>(), Encoding.UTF8.GetBytes(text));
        while (heard.WrittenSpan.IndexOf(sought) < 0 || heard.WrittenSpan[^1] != EndOfMessage)
            heard.Advance((await socket.ReceiveAsync(heard.GetMemory(1 << 16), hangGuard.Token)).Count);
        return Encoding.UTF8.GetString(heard.WrittenSpan);
    }

    public void Dispose()
    {
        socket.Dispose();
        hangGuard.Dispose();
    }

    object Invocation(string call, params object[] arguments) =>
        new { type = MessageKind.Invocation, invocationId = $"{++calls}", target = call, arguments };

    async Task SendAsync(params object[] messages)
    {
        var bytes = Encoding.UTF8.GetBytes(string.Concat(messages.Select(message => JsonSerializer.Serialize(message) + EndOfMessage)));
        await socket.SendAsync(bytes, WebSocketMessageType.Text, endOfMessage: true, hangGuard.Token);
    }
}
