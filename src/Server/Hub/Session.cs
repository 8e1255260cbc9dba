namespace Server;

/// <summary>One connection and the player logged in on it.</summary>
public sealed class Session(string connectionId)
{
    public string ConnectionId => connectionId;
    public Player? Player { get; set; }

    /// <summary>True after the disconnect. The connection's last call may still run afterwards.</summary>
    public bool IsClosed { get; set; }

    /// <summary>The player whose login pushes were last sent on this connection.</summary>
    public Player? Welcomed { get; set; }
}
