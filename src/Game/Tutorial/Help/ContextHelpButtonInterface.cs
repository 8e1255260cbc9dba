namespace Game;

/// <summary>Shows the home room's help button while a panel is open that it can explain.</summary>
public sealed class ContextHelpButtonInterface : GameComponent
{
    bool buttonAvailable;
    bool clearView;

    public required WindowElement uiElement { get; init; }

    protected override void Created()
    {
        Events<GlobalUIEvents>().ContextHelpButtonAvailable += on =>
        {
            buttonAvailable = on;
            Refresh();
        };
        Events<RoomEvents>().ClearView += on =>
        {
            clearView = on;
            Refresh();
        };
    }

    void Refresh()
    {
        if (buttonAvailable && !clearView) uiElement.Show();
        else uiElement.Hide();
    }
}

/// <summary>Hides the help button during the tutorial and the chat.</summary>
public sealed class ContextHelpButtonInterfaceActivator()
    : EventHider<GlobalUIEvents>((ui, show) => ui.SetContextHelpButtonInterfaceActive += show);
