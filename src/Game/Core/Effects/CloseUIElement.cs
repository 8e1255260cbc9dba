namespace Game;

/// <summary>A button that closes <see cref="uiElement"/>, or by default the window that contains the button.</summary>
public class CloseUIElement : UIButtonActor
{
    public WindowElement? uiElement { get; init; }

    protected override void OnClick()
    {
        (uiElement ?? Owner.FindUpwards<WindowElement>())?.Hide();
        Events<SFXSplitterEvents>().UIElementClosed?.Invoke();
    }
}
