using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.IO.Pipelines;
using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.Http.Connections.Client;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;
using Microsoft.Extensions.Options;

namespace Game;

/// <summary>
/// One WebSocket that speaks the JSON hub protocol, from its opening until it is lost. The network is other threads'
/// business; whoever owns the socket reads and writes without waiting.
/// </summary>
sealed class HubSocket : IDisposable
{
    /// <summary>In bytes. What goes on longer is no message but noise.</summary>
    const long LongestMessage = 32 << 20;

    static readonly JsonHubProtocol Protocol = CreateProtocol();

    readonly CancellationTokenSource closing = new();
    readonly Task<HttpConnection> opening;
    ReadOnlySequence<byte> unread;
    bool isReading;
    bool isEnd;

    /// <summary>Opens on another thread, because the first time takes longer than a frame.</summary>
    public HubSocket(Uri address) => opening = Task.Run(() => OpenAsync(address, closing.Token));

    /// <summary>Throws when it could not be opened.</summary>
    public bool IsOpen => opening.IsCompleted && Connection is not null;

    HttpConnection Connection => opening.GetAwaiter().GetResult();

    /// <summary>Written whole beforehand, so that a value that has no JSON spoils nothing else.</summary>
    public void Send(HubMessage message)
    {
        var output = Connection.Transport.Output;
        output.Write(Protocol.GetMessageBytes(message).Span);
        _ = output.FlushAsync();
    }

    /// <summary>
    /// Brings one after another what has arrived, in order, and false at the end of it; one that cannot be read is left
    /// out. Throws when the connection is lost.
    /// </summary>
    public bool TryRead(IInvocationBinder binder, [NotNullWhen(true)] out HubMessage? message)
    {
        message = null;
        if (!isReading && !BeginReading()) return false;
        while (TryParse(binder, out message))
            if (message is not null) return true;
        EndReading();
        return false;
    }

    public void Dispose()
    {
        closing.Cancel();
        CloseAsync().Forget("Closing the connection to the server");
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
        if (unread.Length > LongestMessage) throw new HubException("the server sends a message without an end");
        Connection.Transport.Input.AdvanceTo(unread.Start, unread.End);
        isReading = false;
    }

    /// <summary>False when no whole message is left. One that is of no known kind or cannot be read at all is null.</summary>
    bool TryParse(IInvocationBinder binder, out HubMessage? message)
    {
        var left = unread;
        try
        {
            return Protocol.TryParseMessage(ref unread, binder, out message) || unread.Length < left.Length;
        }
        catch (Exception fault)
        {
            Log.Warning($"A message of the server cannot be read: {fault.Message}");
            message = MessageHead.Salvage(left.Slice(0, unread.Start), fault);
            return true;
        }
    }

    async Task CloseAsync()
    {
        await ((Task)opening).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (opening.IsCompletedSuccessfully) await Connection.DisposeAsync().ConfigureAwait(false);
    }

    static async Task<HttpConnection> OpenAsync(Uri address, CancellationToken stop)
    {
        var options = new HttpConnectionOptions { Url = address, Transports = HttpTransportType.WebSockets };
        if (address.IsLoopback) options.Proxy = new WebProxy(); // none: the system's would not find the server, and could read a plain line
        var connection = new HttpConnection(options, loggerFactory: null);
        try
        {
            await connection.StartAsync(TransferFormat.Text, stop);
            await ShakeHandsAsync(connection.Transport, stop);
            return connection;
        }
        catch
        {
            await connection.DisposeAsync();
            throw;
        }
    }

    static async Task ShakeHandsAsync(IDuplexPipe transport, CancellationToken stop)
    {
        HandshakeProtocol.WriteRequestMessage(new(Protocol.Name, Protocol.Version), transport.Output);
        await transport.Output.FlushAsync(stop);
        while (true)
        {
            var read = await transport.Input.ReadAsync(stop);
            var unread = read.Buffer;
            var complete = HandshakeProtocol.TryParseResponseMessage(ref unread, out var response);
            transport.Input.AdvanceTo(unread.Start, complete ? unread.Start : unread.End);
            if (response?.Error is { } error) throw new HubException(error);
            if (complete) return;
            if (read.IsCompleted) throw new HubException("the server has closed the connection during the handshake");
        }
    }

    static JsonHubProtocol CreateProtocol()
    {
        var options = new JsonHubProtocolOptions();
        WireFormat.Apply(options.PayloadSerializerOptions);
        return new JsonHubProtocol(Options.Create(options));
    }
}
