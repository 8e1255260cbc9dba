namespace Game;

public sealed class CollectWoodEvents : IEventProvider
{
    /// <summary>Raised when the player strikes with the axe.</summary>
    public EVEvent? StopGame;
}
