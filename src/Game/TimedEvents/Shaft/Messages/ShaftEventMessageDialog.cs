namespace Game;

/// <summary>What the keeper says at the shaft: a message that closes when it is tapped, or one with one or two buttons.</summary>
public sealed class ShaftEventMessageDialog : GameComponent
{
    public enum ShaftEventMessageType { NoButtons, OneButton, TwoButtons }

    ShaftEventMessageType currentMessageType;

    public required Text messageText { get; init; }

    /// <summary>Closes a message without buttons.</summary>
    public required Button tapArea { get; init; }
    public required Button oneButton { get; init; }
    public required Button twoButton1 { get; init; }
    public required Button twoButton2 { get; init; }

    WindowElement messageDialog => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        var shaft = Events<ShaftEventInterfaceEvents>();
        shaft.OpenShaftEventMessageNoButtons += message => OpenShaftEventMessage(ShaftEventMessageType.NoButtons, message);
        shaft.OpenShaftEventMessageOneButton += (message, label, action) =>
            OpenShaftEventMessage(ShaftEventMessageType.OneButton, message, (oneButton, label, action));
        shaft.OpenShaftEventMessageTwoButtons += (message, label1, label2, action1, action2) =>
            OpenShaftEventMessage(ShaftEventMessageType.TwoButtons, message, (twoButton1, label1, action1), (twoButton2, label2, action2));
        shaft.ShaftEventMessageNoButtonsTapped += OnShaftEventMessageNoButtonsTapped;
        Events<GameContextEvents>().ActivateGameContext += (name, _) =>
        {
            if (name != nameof(ShaftEventGameContext)) messageDialog.Hide(); // its answers lead through the shaft
        };
        Events<SystemEvents>().AccountDataUnavailable += () => messageDialog.Hide();
        LocalHub.EvtOnShaftEventFinished += (_, _) => messageDialog.Hide();
    }

    void OpenShaftEventMessage(
        ShaftEventMessageType messageType, Term message, params ReadOnlySpan<(Button Button, Term Label, Action? Action)> answers)
    {
        currentMessageType = messageType;
        tapArea.Interactable = messageType == ShaftEventMessageType.NoButtons;
        foreach (var button in (Button[])[oneButton, twoButton1, twoButton2])
        {
            button.Click.RemoveAllListeners();
            button.Owner.Active = false;
        }
        foreach (var (button, label, action) in answers)
        {
            button.Owner.Active = true;
            button.Caption = label;
            button.Click.AddListener(() => OnButtonClick(action));
        }
        messageText.Content = message;
        Owner.SiblingIndex = int.MaxValue;
        messageDialog.Show();
    }

    /// <summary>Closes first, because the action may open the next message.</summary>
    void OnButtonClick(Action? action)
    {
        Events<SFXSplitterEvents>().UIElementClosed?.Invoke();
        messageDialog.Hide();
        action?.Invoke();
    }

    void OnShaftEventMessageNoButtonsTapped()
    {
        if (currentMessageType == ShaftEventMessageType.NoButtons) OnButtonClick(null);
    }
}

public sealed class ShaftEventMessageNoButtonsButton()
    : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.ShaftEventMessageNoButtonsTapped?.Invoke());
