namespace Server;

/// <summary>One connection and the player logged in on it.</summary>
public sealed class Session(string connectionId)
{
    public string ConnectionId => connectionId;
    public Player? Player { get; set; }

    /// <summary>The player whose login pushes were last sent on this connection.</summary>
    public Player? Welcomed { get; set; }
}
