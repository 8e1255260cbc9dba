namespace Server;

public sealed class PersonalMonster
{
    public Monster Monster { get; set; } = new();

    /// <summary>When the battle ends, or when a defeated or escaped monster returns.</summary>
    public DateTimeOffset ReadyAt { get; set; }
}
