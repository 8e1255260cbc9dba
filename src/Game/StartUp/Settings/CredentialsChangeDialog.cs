using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Base of the dialogs that change the nickname, the e-mail address or the password.</summary>
public abstract class CredentialsChangeDialog(Action<SettingsWindowEvents, EVEvent> okButton) : GameComponent
{
    protected WindowElement dialog => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        okButton(Events<SettingsWindowEvents>(), OnOkButtonClicked);
        Events<SettingsWindowEvents>().CloseSettingsWindow += () => Setup(false);
    }

    /// <summary>Opens the dialog with its first field focused, or closes it.</summary>
    public virtual void Setup(bool on)
    {
        if (!on)
        {
            dialog.Hide();
            return;
        }
        Owner.SiblingIndex = int.MaxValue;
        dialog.Show();
        var first = Owner.All<InputField>().First();
        first.Focus();
        first.SelectAll();
    }

    protected abstract void OnOkButtonClicked();

    /// <summary>Asks for confirmation, and runs the change if the player agrees.</summary>
    protected static void Ask(Term question, Func<Task> change) =>
        Events<GlobalUIEvents>().OpenGeneralYesNoDialog?.Invoke(
            GeneralYesNoDialogType.OkCancel, question, null, () => change().Forget("Changing the account"));
}

/// <summary>Lets the player choose what to change: nickname, e-mail address or password.</summary>
public sealed class PersonalSettingsDialog() : EventWindow<SettingsWindowEvents>(
    (settings, open) => settings.OpenPersonalSettingsDialog += open, (settings, close) => settings.CloseSettingsWindow += close);

/// <summary>Closes the dialog that contains this button and opens <typeparamref name="TDialog"/>.</summary>
public sealed class SettingsDialogButton<TDialog> : UIButtonActor where TDialog : CredentialsChangeDialog
{
    WindowElement currentDialog => field ??= Owner.FindUpwards<WindowElement>()!;
    TDialog nextDialog => field ??= Scene.Root.All<TDialog>().First();

    protected override void OnClick()
    {
        currentDialog.Hide();
        nextDialog.Setup(true);
    }
}
