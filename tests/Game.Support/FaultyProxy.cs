using System.Net;
using System.Net.Sockets;

namespace Tests;

/// <summary>A line between game and server that can be cut, freeze, and garble what it carries.</summary>
sealed class BadLine : IDisposable
{
    public enum State { Good, Frozen, Garbled, Cut }

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Uri server;
    readonly List<TcpClient> ends = [];
    volatile State state;

    public BadLine(Uri server)
    {
        this.server = server;
        listener.Start();
        Task.Run(() => UntilHungUp(AcceptAsync()));
    }

    public Uri Address => new UriBuilder(server) { Port = ((IPEndPoint)listener.LocalEndpoint).Port }.Uri;

    /// <summary>A cut line breaks at once; whoever tries it anew is turned away until it is good again.</summary>
    public void Turn(State next)
    {
        state = next;
        if (next == State.Cut) HangUp();
    }

    public void Dispose()
    {
        listener.Dispose();
        HangUp();
    }

    async Task AcceptAsync()
    {
        while (true)
        {
            var game = await listener.AcceptTcpClientAsync();
            var other = new TcpClient();
            lock (ends) ends.AddRange([game, other]);
            if (state == State.Cut) HangUp();
            else _ = UntilHungUp(ConnectAsync(game, other));
        }
    }

    async Task ConnectAsync(TcpClient game, TcpClient other)
    {
        await other.ConnectAsync(IPAddress.Loopback, server.Port);
        await Task.WhenAny(UntilHungUp(CarryAsync(game, other)), UntilHungUp(CarryAsync(other, game)));
        game.Dispose();
        other.Dispose();
    }

    async Task CarryAsync(TcpClient from, TcpClient to)
    {
        var buffer = new byte[4096];
        while (await from.GetStream().ReadAsync(buffer) is var count and > 0)
        {
            while (state == State.Frozen) await Task.Delay(1);
            if (state == State.Garbled) Random.Shared.NextBytes(buffer);
            await to.GetStream().WriteAsync(buffer.AsMemory(0, count));
        }
    }

    /// <summary>Hanging up ends all work on the line with a fault. If nobody looked at it, it would be logged in the middle of a later test.</summary>
    static async Task UntilHungUp(Task work) => await work.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);

    void HangUp()
    {
        lock (ends)
        {
            foreach (var end in ends) end.Dispose();
            ends.Clear();
        }
    }
}
