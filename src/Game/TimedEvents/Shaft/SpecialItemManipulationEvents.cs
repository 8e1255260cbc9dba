namespace Game;

/// <summary>Things of the mine shaft have a window of their own.</summary>
public sealed class SpecialItemManipulationEvents : IEventProvider
{
    public EVEvent<Item>? OpenItemManipulationWindow;
}
