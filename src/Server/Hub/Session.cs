namespace Server;

/// <summary>One connection, and who is logged in on it.</summary>
public sealed class Session(string connectionId)
{
    public string ConnectionId => connectionId;
    public Player? Player { get; set; }

    /// <summary>The player who has heard everything that follows a login.</summary>
    public Player? Welcomed { get; set; }
}
