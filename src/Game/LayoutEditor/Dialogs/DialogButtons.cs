/*
 * Connects the dialogs' buttons with their events and hides the enclosing window on request. OK
 * and Cancel are shared by several dialogs, so a dialog should subscribe only while it awaits an
 * answer.
 */
namespace Game;

public sealed class OkPressed() : EventButton<DialogEvents>(dialog => dialog.OkPressed?.Invoke());
public sealed class CancelPressed() : EventButton<DialogEvents>(dialog => dialog.CancelPressed?.Invoke());
public sealed class DestroyPressed() : EventButton<ItemDialogEvents>(dialog => dialog.Destroy?.Invoke());
public sealed class FitButton() : EventButton<ExtensionDialogEvents>(dialog => dialog.FitButtonClicked?.Invoke());

/// <summary>Hides the dialog before its button does anything else.</summary>
public sealed class CloseDialog : GameComponent
{
    /// <summary>
    /// Searched for at first use and then kept.
    /// </summary>
    WindowElement uiElement => field ??= Owner.FindUpwards<WindowElement>()!;

    public void Close() => uiElement.Hide();

    protected override void Created() => Owner.Get<Button>().Click.Bind(Close);
}
