namespace Game;

public sealed class CollectWoodEvents : IEventProvider
{
    /// <summary>The axe comes down.</summary>
    public EVEvent? StopGame;
}
