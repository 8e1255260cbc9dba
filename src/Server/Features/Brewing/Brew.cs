namespace Server;

/// <summary>A potion that is brewing, or ready and not yet taken.</summary>
public sealed class Brew
{
    public TemporaryPotion Potion { get; set; } = new();
    public DateTimeOffset ReadyAt { get; set; }

    /// <summary>Set when the finished potion is pushed, so that it is pushed only once.</summary>
    public bool IsReady { get; set; }
}
