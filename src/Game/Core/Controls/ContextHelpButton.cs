namespace Game;

/// <summary>Asks the context help to explain what the player is looking at. <see cref="Kit.HelpLeaf"/> builds it.</summary>
public sealed class ContextHelpButton() : EventButton<GlobalUIEvents>(ui => ui.ContextHelpButtonPressed?.Invoke());

/// <summary>Shows a hint while the mouse is over the object, until it is pressed.</summary>
public sealed class HoverHint(SceneObject hint) : Component, IHoverTarget, IPressTarget
{
    void IHoverTarget.Entered() => hint.Active = true;
    void IHoverTarget.Left() => hint.Active = false;
    void IPressTarget.Pressed(PointerEvent pointer) => hint.Active = false;
    void IPressTarget.Released(PointerEvent pointer) { }
}
