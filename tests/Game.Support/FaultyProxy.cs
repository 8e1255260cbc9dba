using System.Net;
using System.Net.Sockets;

namespace Tests;

/// <summary>A TCP proxy between game and server that can drop the connection, stall it, or corrupt its data.</summary>
sealed class FaultyProxy : IDisposable
{
    public enum State { Good, Frozen, Garbled, Cut }

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Uri server;
    readonly List<TcpClient> sockets = [];
    volatile State state;

    public FaultyProxy(Uri server)
    {
        this.server = server;
        listener.Start();
        Task.Run(() => IgnoreFaults(AcceptAsync()));
    }

    public Uri Address => new UriBuilder(server) { Port = ((IPEndPoint)listener.LocalEndpoint).Port }.Uri;

    public bool IsForwarding => state == State.Good;

    /// <summary><see cref="State.Cut"/> closes open connections at once and rejects new ones until the state changes.</summary>
    public void SetState(State next)
    {
        state = next;
        if (next == State.Cut) CloseSockets();
    }

    public void Dispose()
    {
        listener.Dispose();
        CloseSockets();
    }

    async Task AcceptAsync()
    {
        while (true)
        {
            var game = await listener.AcceptTcpClientAsync();
            var upstream = new TcpClient { NoDelay = true };
            game.NoDelay = true;
            lock (sockets) sockets.AddRange([game, upstream]);
            if (state == State.Cut) CloseSockets();
            else _ = IgnoreFaults(ConnectAsync(game, upstream));
        }
    }

    async Task ConnectAsync(TcpClient game, TcpClient upstream)
    {
        await upstream.ConnectAsync(IPAddress.Loopback, server.Port);
        await Task.WhenAny(IgnoreFaults(ForwardAsync(game, upstream)), IgnoreFaults(ForwardAsync(upstream, game)));
        game.Dispose();
        upstream.Dispose();
    }

    async Task ForwardAsync(TcpClient from, TcpClient to)
    {
        var buffer = new byte[4096];
        while (await from.GetStream().ReadAsync(buffer) is var count and > 0)
        {
            while (state == State.Frozen) await Task.Delay(1);
            if (state == State.Garbled) Random.Shared.NextBytes(buffer);
            await to.GetStream().WriteAsync(buffer.AsMemory(0, count));
        }
    }

    /// <summary>Closing a socket faults its pending tasks. Unobserved, those faults would be logged during a later test.</summary>
    static async Task IgnoreFaults(Task work) => await work.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);

    void CloseSockets()
    {
        lock (sockets)
        {
            foreach (var socket in sockets) socket.Dispose();
            sockets.Clear();
        }
    }
}
