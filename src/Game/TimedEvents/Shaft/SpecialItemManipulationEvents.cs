namespace Game;

/// <summary>Opens the separate window for special items (the shaft event's pickaxes).</summary>
public sealed class SpecialItemManipulationEvents : IEventProvider
{
    public EVEvent<Item>? OpenItemManipulationWindow;
}
