namespace Game;

/// <summary>Placeholder for a window about a player. It has no behaviour, and no view holds it.</summary>
public sealed class PlayerInformationWindow(WindowElement window) : Component
{
    public WindowElement Window => window;
}
