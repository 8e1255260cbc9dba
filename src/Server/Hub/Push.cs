using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>Tells clients something: <c>push.To(player).OnLevelChanged(5)</c>. Who is not there misses it.</summary>
public sealed class Push(IHubContext<GameHub, IClient> hub)
{
    public IClient ToAll => hub.Clients.All;

    /// <summary>On every device on which the player is logged in.</summary>
    public IClient To(Player player) => hub.Clients.Group(GroupOf(player));

    public IClient To(Session session) => hub.Clients.Client(session.ConnectionId);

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

    static string GroupOf(Player player) => $"player {player.Data.Id}";
}
