namespace Game;

/// <summary>Closes the window around its button, or another one.</summary>
public class CloseUIElement : UIButtonActor
{
    public WindowElement? uiElement { get; init; }

    protected override void OnClick()
    {
        (uiElement ?? Owner.FindUpwards<WindowElement>())?.Hide();
        Events<SFXSplitterEvents>().UIElementClosed?.Invoke();
    }
}
