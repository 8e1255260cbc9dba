namespace Game;

/// <summary>The first steps of the game switch the world off, so that only buttons answer.</summary>
public sealed class NavigationCanvasActivator() : EventHider<GlobalUIEvents>((ui, show) => ui.SetNavigationCanvasActive += show);
