namespace Game;

/// <summary>The last message to a player who goes back from the shaft to the tutorial.</summary>
public sealed class ShaftEventReturnMessageDialog : GameComponent
{
    /// <summary>Runs when the dialog is closed.</summary>
    Action? closeAction;

    WindowElement window => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        Events<ShaftEventInterfaceEvents>().OpenShaftEventReturnDialog += OnOpenShaftEventReturnDialog;
        Events<ShaftEventInterfaceEvents>().CloseShaftEventReturnDialog += OnCloseShaftEventReturnDialog;
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            closeAction = null;
            window.Hide();
        };
    }

    void OnOpenShaftEventReturnDialog(Action action)
    {
        closeAction = action;
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
    }

    void OnCloseShaftEventReturnDialog()
    {
        var action = closeAction;
        closeAction = null;
        window.Hide();
        action?.Invoke();
    }
}

public sealed class ShaftEventReturnMessageCloseButton()
    : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.CloseShaftEventReturnDialog?.Invoke());
