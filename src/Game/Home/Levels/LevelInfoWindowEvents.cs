namespace Game;

public sealed class LevelInfoWindowEvents : IEventProvider
{
    public EVEvent<uint>? OpenWindow;
    public EVEvent? CloseWindow;
    public EVEvent<bool>? TurnOnNotifier;
}

/// <summary>Marks that the player has not yet read what the next level brings.</summary>
public sealed class NewContentNotifier() : EventNotifier<LevelInfoWindowEvents>((levels, show) => levels.TurnOnNotifier += show);
