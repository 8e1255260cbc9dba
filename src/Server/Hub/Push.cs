using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>Sends pushes: <c>push.To(player).OnLevelChanged(5)</c>. Pushes to an offline player are dropped.</summary>
public sealed class Push(IHubContext<GameHub, IClient> hub, WorldActivity activity, RuleFinder ruleFinder)
{
    /// <summary>The connection ids of each player who is logged in. Guarded by the world's lock.</summary>
    readonly Dictionary<Player, List<string>> connections = [];

    /// <summary>All connections on which somebody is logged in.</summary>
    public IClient ToAll => Clients.Clients([.. connections.Values.SelectMany(ids => ids)]);

    /// <summary>All connections on which the player is logged in.</summary>
    public IClient To(Player player) => Clients.Clients(connections.GetValueOrDefault(player) ?? []);

    /// <summary>All connections of these players. What thousands hear is written down once.</summary>
    public IClient To(IEnumerable<Player> players) => Clients.Clients([.. players.SelectMany(player => connections.GetValueOrDefault(player) ?? [])]);

    /// <summary>For what others do all the time: these pushes have the world saved no sooner.</summary>
    public IClient Quietly(Player player) => hub.Clients.Clients(connections.GetValueOrDefault(player) ?? []);

    public IClient To(Session session) => Clients.Client(session.ConnectionId);

    internal IEnumerable<Player> Online => connections.Keys;

    /// <summary>Whether the player is logged in on any connection.</summary>
    public bool IsOnline(Player player) => connections.ContainsKey(player);

    /// <summary>Does nothing if the connection has closed during the call, because no later disconnect would log the player out.</summary>
    internal void LogIn(Session session, Player player)
    {
        if (session.IsClosed) return;
        LogOut(session);
        foreach (var rules in ruleFinder.All<ILoggingIn>()) rules.LoggingIn(player);
        session.Player = player;
        player.Login.RememberHome(session.Address);
        if (session.Language != "") player.Language = session.Language;
        if (!connections.TryGetValue(player, out var ids)) connections[player] = ids = [];
        ids.Add(session.ConnectionId);
    }

    internal void LogOut(Session session)
    {
        if (session.Player is not { } player) return;
        connections[player].Remove(session.ConnectionId);
        if (connections[player].Count == 0) connections.Remove(player);
        session.Player = null;
    }

    /// <summary>A push usually follows a change, so the world is saved soon after one.</summary>
    IHubClients<IClient> Clients
    {
        get
        {
            activity.Note();
            return hub.Clients;
        }
    }
}
