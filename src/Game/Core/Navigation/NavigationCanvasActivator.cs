namespace Game;

/// <summary>Lets the tutorial turn off gestures in the world, so that only UI controls respond.</summary>
public sealed class NavigationCanvasActivator() : EventHider<GlobalUIEvents>((ui, show) => ui.SetNavigationCanvasActive += show);
