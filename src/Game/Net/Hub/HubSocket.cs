using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.IO.Pipelines;
using System.Text.Json;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.Http.Connections.Client;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Game;

/// <summary>
/// One WebSocket connection that uses the JSON hub protocol. Network I/O runs on other threads, so reading and sending never block.
/// </summary>
sealed class HubSocket : IDisposable
{
    /// <summary>Largest accepted size of an incomplete message, in bytes. Beyond it the connection is dropped.</summary>
    const long MaxMessageSize = 32 << 20;

    /// <summary>Largest accepted handshake, in bytes.</summary>
    const int MaxHandshakeSize = 4 << 10;

    const byte EndOfMessage = 0x1e;

    static readonly JsonHubProtocol Protocol = new();
    static readonly JsonSerializerOptions Json = CreateJsonOptions();

    readonly CancellationTokenSource closing = new();
    readonly Task<HttpConnection> opening;
    ReadOnlySequence<byte> unread;
    bool isReading;
    bool isEnd;

    /// <summary>Connects on a pool thread, because the first connection takes longer than a frame.</summary>
    public HubSocket(Uri address)
    {
        var language = Language.Current;
        opening = Task.Run(() => OpenAsync(address, language, closing.Token));
    }

    /// <summary>True once the handshake is complete. Throws if connecting has failed.</summary>
    public bool IsOpen => opening.IsCompleted && Connection is not null;

    HttpConnection Connection => opening.GetAwaiter().GetResult();

    /// <summary>Does not use the protocol library's writer, which lacks the member "nonblocking". False asks the server for an answer.</summary>
    public void SendInvocation(string invocationId, string target, object?[] arguments) =>
        Send(new { type = MessageKind.Invocation, invocationId, nonblocking = false, target, arguments });

    public void SendPing() => Send(new { type = MessageKind.Ping });

    /// <summary>Reads the next received message; false if there is none. Skips unreadable messages. Throws if the connection is lost.</summary>
    public bool TryRead([NotNullWhen(true)] out ServerMessage? message)
    {
        message = null;
        if (!isReading && !BeginReading()) return false;
        while (unread.PositionOf(EndOfMessage) is { } end)
        {
            message = ServerMessage.Parse(unread.Slice(0, end));
            unread = unread.Slice(end).Slice(1);
            if (message is not null) return true;
        }
        EndReading();
        return false;
    }

    public void Dispose()
    {
        closing.Cancel();
        CloseAsync().Forget("Closing the connection to the server");
    }

    /// <summary>Serializes the whole message before writing, so that a serialization error cannot corrupt the stream.</summary>
    void Send<T>(T message)
    {
        var output = Connection.Transport.Output;
        output.Write(JsonSerializer.SerializeToUtf8Bytes(message, Json));
        output.Write([EndOfMessage]);
        _ = output.FlushAsync().AsTask();
    }

    bool BeginReading()
    {
        if (!Connection.Transport.Input.TryRead(out var arrived)) return false;
        (unread, isEnd, isReading) = (arrived.Buffer, arrived.IsCompleted, true);
        return true;
    }

    void EndReading()
    {
        if (isEnd) throw new HubException("the server has closed the connection");
        if (unread.Length > MaxMessageSize) throw new HubException("the server sends a message without an end");
        Connection.Transport.Input.AdvanceTo(unread.Start, unread.End);
        isReading = false;
    }

    async Task CloseAsync()
    {
        await ((Task)opening).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (opening.IsCompletedSuccessfully) await Connection.DisposeAsync().ConfigureAwait(false);
    }

    static async Task<HttpConnection> OpenAsync(Uri address, string language, CancellationToken stop)
    {
        var line = new SafeLine(address);
        var options = new HttpConnectionOptions
        {
            Url = address,
            Transports = HttpTransportType.WebSockets,
            HttpMessageHandlerFactory = _ => line,
            WebSocketFactory = line.OpenSocketAsync,
        };
        if (language != "") options.Headers["Accept-Language"] = language;
        var connection = new HttpConnection(options, loggerFactory: null);
        try
        {
            await connection.StartAsync(TransferFormat.Text, stop);
            await HandshakeAsync(connection.Transport, stop);
            return connection;
        }
        catch
        {
            await connection.DisposeAsync();
            throw;
        }
    }

    static async Task HandshakeAsync(IDuplexPipe transport, CancellationToken stop)
    {
        HandshakeProtocol.WriteRequestMessage(new(Protocol.Name, Protocol.Version), transport.Output);
        await transport.Output.FlushAsync(stop);
        while (true)
        {
            var read = await transport.Input.ReadAsync(stop);
            var unread = read.Buffer;
            var complete = HandshakeProtocol.TryParseResponseMessage(ref unread, out var response);
            if (!complete && unread.Length > MaxHandshakeSize) throw new HubException("the server sends a handshake without an end");
            transport.Input.AdvanceTo(unread.Start, complete ? unread.Start : unread.End);
            if (response?.Error is { } error) throw new HubException(error);
            if (complete) return;
            if (read.IsCompleted) throw new HubException("the server has closed the connection during the handshake");
        }
    }

    static JsonSerializerOptions CreateJsonOptions()
    {
        var options = new JsonHubProtocolOptions().PayloadSerializerOptions;
        WireFormat.Apply(options);
        return options;
    }
}
