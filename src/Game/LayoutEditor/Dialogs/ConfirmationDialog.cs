/*
 * Puts one question at a time and runs the action of the button that answers it. OnOpen drops a
 * pending question without running either of its actions, then listens to the shared OK and Cancel
 * events until Answer lets go of them.
 */
namespace Game;

/// <summary>Asks a question and does what belongs to the answer.</summary>
public sealed class ConfirmationDialog : GameComponent
{
    Action? okAction;
    Action? cancelAction;

    public required WindowElement uiElement { get; init; }
    public required Text titleText { get; init; }
    public required Text messageText { get; init; }

    protected override void Created() => Events<ConfirmationDialogEvents>().Open += OnOpen;

    void OnOpen(Term title, Term message, Action? onOk, Action? onCancel)
    {
        Unsubscribe(); // an earlier question may still be open
        uiElement.Show();
        (titleText.Content, messageText.Content) = (title, message);
        (okAction, cancelAction) = (onOk, onCancel);
        Events<DialogEvents>().OkPressed += OnOkPressed;
        Events<DialogEvents>().CancelPressed += OnCancelPressed;
    }

    void OnOkPressed() => Answer(okAction);
    void OnCancelPressed() => Answer(cancelAction);

    void Answer(Action? action)
    {
        // The action came in as an argument, so clearing the fields doesn't lose it. Unsubscribing
        // first lets the action open another question whose subscriptions then stay.
        Unsubscribe();
        action?.Invoke();
    }

    void Unsubscribe()
    {
        Events<DialogEvents>().OkPressed -= OnOkPressed;
        Events<DialogEvents>().CancelPressed -= OnCancelPressed;
        (okAction, cancelAction) = (null, null);
    }
}
