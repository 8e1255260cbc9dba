using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Changes one of the things by which the server and the neighbours know a player.</summary>
public abstract class CredentialsChangeDialog(Action<SettingsWindowEvents, EVEvent> okButton) : GameComponent
{
    protected WindowElement dialog => field ??= Owner.Get<WindowElement>();

    /// <summary>Null while nobody is logged in.</summary>
    protected static AccountData? Account => Service<HomeAccountDataProvider>().Data;

    protected static ILocalHub Hub => Service<ILocalHub>();

    protected override void Created()
    {
        okButton(Events<SettingsWindowEvents>(), OnOkButtonClicked);
        Events<SettingsWindowEvents>().CloseSettingsWindow += () => Setup(false);
    }

    /// <summary>Opens with the caret in the first field, or closes.</summary>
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

    /// <summary>Nothing changes before the player has agreed.</summary>
    protected static void Ask(Term question, Func<Task> change) =>
        Events<GlobalUIEvents>().OpenGeneralYesNoDialog?.Invoke(
            GeneralYesNoDialogType.OkCancel, question, null, () => change().Forget("Changing the account"));
}

/// <summary>Asks which of them to change.</summary>
public sealed class PersonalSettingsDialog() : EventWindow<SettingsWindowEvents>(
    (settings, open) => settings.OpenPersonalSettingsDialog += open, (settings, close) => settings.CloseSettingsWindow += close);

/// <summary>Passes from the dialog around it to another one.</summary>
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
