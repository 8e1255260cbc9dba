namespace Game;

/// <summary>
/// A popup of the menu bar. A press on its entry in the bar first hides all popups and then shows this one, unless it was open before.
/// </summary>
public abstract class PopupMenuHider : GameObjectHider
{
    bool menuHidden;
    bool previousMenuHidden;

    /// <summary>The distance from the left edge and from the edge at which the menu bar is.</summary>
    public required (float X, float Y) place { get; init; }

    public override void SetGOActive(bool on, Action<bool>? action)
    {
        previousMenuHidden = menuHidden;
        base.SetGOActive(on, action);
        menuHidden = !on;
    }

    public void HideMenu() => SetGOActive(false);

    protected override void SubscribeToActivationEvent()
    {
        Events<MenubarEvents>().MenuSelected += HideMenu;
        Events<MenubarEvents>().SwitchToTopMenubar += () => Owner.At(TopLeft, place.X, place.Y);
        Events<MenubarEvents>().SwitchToBottomMenubar += () => Owner.At(BottomLeft, place.X, place.Y);
    }

    protected void Toggle() => SetGOActive(previousMenuHidden);
}

public sealed class FilePopup : PopupMenuHider
{
    protected override void SubscribeToActivationEvent()
    {
        base.SubscribeToActivationEvent();
        Events<MenubarEvents>().MenubarFilePressed += Toggle;
    }
}

public sealed class EntityPopup : PopupMenuHider
{
    protected override void SubscribeToActivationEvent()
    {
        base.SubscribeToActivationEvent();
        Events<MenubarEvents>().MenubarEntityPressed += Toggle;
    }
}
