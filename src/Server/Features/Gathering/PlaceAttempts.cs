namespace Server;

/// <summary>A player's remaining attempts at the gathering game of one place.</summary>
public sealed class PlaceAttempts
{
    public byte GameType { get; set; }
    public byte GameLevel { get; set; }

    /// <summary>All attempts that are left, free and extra ones. Free ones are used first.</summary>
    public ushort Attempts { get; set; }

    /// <summary>How many of <see cref="Attempts"/> were bought or earned with a video.</summary>
    public ushort Extra { get; set; }

    /// <summary>How many extra attempts can still be had until the next refill.</summary>
    public ushort AddedAttemptsLeft { get; set; }

    /// <summary>Null while no free attempt has been used since the last refill.</summary>
    public DateTimeOffset? RefillAt { get; set; }

    public UserCraftAttempt ToProtocol() =>
        new() { GameType = GameType, GameLevel = GameLevel, Attempts = Attempts, AddedAttemptsLeft = AddedAttemptsLeft };
}
