namespace Game;

/// <summary>A letter as the game holds it.</summary>
public sealed class PostSystemMessage
{
    public long Id { get; init; }

    /// <summary>Null until it has been fetched from the server.</summary>
    public UserLetterBody? body { get; set; }
}
