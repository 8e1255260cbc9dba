namespace Game;

public sealed class LevelInfoWindowEvents : IEventProvider
{
    public EVEvent<uint>? OpenWindow;
    public EVEvent? CloseWindow;
    public EVEvent<bool>? TurnOnNotifier;
}

/// <summary>The badge shown until the player has viewed what the next level unlocks.</summary>
public sealed class NewContentNotifier() : EventNotifier<LevelInfoWindowEvents>((levels, show) => levels.TurnOnNotifier += show);
