namespace Server;

public sealed class Guest
{
    public Monster Monster { get; set; } = new();

    /// <summary>When the battle is over, or who has gone comes back.</summary>
    public DateTimeOffset ReadyAt { get; set; }
}
