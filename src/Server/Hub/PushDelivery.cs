using System.Collections.Concurrent;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Server;

/// <summary>
/// Writes each push down at once, while the rule holds the world's lock: the push tells the state of that moment, and sending it needs no
/// lock. Only <see cref="Push"/> sends, by connection ids.
/// </summary>
sealed class PushDelivery(ILogger<DefaultHubLifetimeManager<GameHub>> log, IHubProtocol protocol) : DefaultHubLifetimeManager<GameHub>(log)
{
    /// <summary>The bytes that may wait for a client; a login's pushes have to fit in. A client that reads too slowly is disconnected.</summary>
    public const int MostWaiting = 4 << 20;

    /// <summary>What a waiting push needs besides its own bytes.</summary>
    const int Envelope = 500;

    readonly ConcurrentDictionary<string, Outbox> outboxes = [];

    public override Task OnConnectedAsync(HubConnectionContext connection)
    {
        outboxes[connection.ConnectionId] = new(connection);
        return base.OnConnectedAsync(connection);
    }

    public override Task OnDisconnectedAsync(HubConnectionContext connection)
    {
        outboxes.TryRemove(connection.ConnectionId, out _);
        return base.OnDisconnectedAsync(connection);
    }

    public override Task SendConnectionAsync(string connectionId, string methodName, object?[] args, CancellationToken cancellationToken = default) =>
        SendConnectionsAsync([connectionId], methodName, args, cancellationToken);

    /// <summary>Returns at once, however slowly the clients read.</summary>
    public override Task SendConnectionsAsync(
        IReadOnlyList<string> connectionIds, string methodName, object?[] args, CancellationToken cancellationToken = default)
    {
        if (connectionIds.Count == 0) return Task.CompletedTask;
        var bytes = protocol.GetMessageBytes(new InvocationMessage(methodName, args));
        var message = new SerializedHubMessage([new(protocol.Name, bytes)]);
        foreach (var id in connectionIds)
            if (outboxes.TryGetValue(id, out var outbox)) _ = outbox.SendAsync(message, bytes.Length + Envelope);
        return Task.CompletedTask;
    }

    sealed class Outbox(HubConnectionContext connection)
    {
        long waiting;

        public async Task SendAsync(SerializedHubMessage message, int length)
        {
            if (Interlocked.Add(ref waiting, length) > MostWaiting) connection.GetHttpContext()?.Abort();
            else await connection.WriteAsync(message).ConfigureAwait(false);
            Interlocked.Add(ref waiting, -length);
        }
    }
}
