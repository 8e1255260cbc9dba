using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>Sends pushes: <c>push.To(player).OnLevelChanged(5)</c>. Pushes to an offline player are dropped.</summary>
public sealed class Push(IHubContext<GameHub, IClient> hub, WorldActivity activity)
{
    public IClient ToAll => Clients.All;

    /// <summary>All connections on which the player is logged in.</summary>
    public IClient To(Player player) => Clients.Group(GroupOf(player));

    public IClient To(Session session) => Clients.Client(session.ConnectionId);

    internal void LogIn(Session session, Player player)
    {
        LogOut(session);
        session.Player = player;
        hub.Groups.AddToGroupAsync(session.ConnectionId, GroupOf(player));
    }

    internal void LogOut(Session session)
    {
        if (session.Player is not null) hub.Groups.RemoveFromGroupAsync(session.ConnectionId, GroupOf(session.Player));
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

    static string GroupOf(Player player) => $"player {player.Data.Id}";
}
