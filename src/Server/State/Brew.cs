namespace Server;

public sealed class Brew
{
    public TemporaryPotion Potion { get; set; } = new();
    public DateTimeOffset ReadyAt { get; set; }

    /// <summary>The player has been told.</summary>
    public bool IsReady { get; set; }
}
