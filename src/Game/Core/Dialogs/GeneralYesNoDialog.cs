using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Asks a question and runs the callback only on the positive answer. A new question replaces the open one.</summary>
public sealed class GeneralYesNoDialog : GameComponent
{
    static readonly Dictionary<GeneralYesNoDialogType, (Term positive, Term negative)> textMappings = new()
    {
        [GeneralYesNoDialogType.YesNo] = (Terms.UI.GeneralDialogs_Yes, Terms.UI.GeneralDialogs_No),
        [GeneralYesNoDialogType.OkCancel] = (Terms.UI.GeneralDialogs_Ok, Terms.UI.GeneralDialogs_Cancel),
    };

    Action? onYes;

    public required UIGenericDataControlBlock messageControlBlock { get; init; }
    public required Button positiveButton { get; init; }
    public required Button negativeButton { get; init; }

    protected override void Created()
    {
        Events<GlobalUIEvents>().OpenGeneralYesNoDialog += OnOpenGenericYesNoDialog;
        Events<GlobalUIEvents>().WithdrawQuestion += action =>
        {
            if (action == onYes) Owner.Get<WindowElement>().Hide();
        };
        negativeButton.Click.AddListener(Closed);
    }

    void OnOpenGenericYesNoDialog(GeneralYesNoDialogType dialogType, Term message, UIFormatControl? control, Action? action)
    {
        if (!textMappings.TryGetValue(dialogType, out var captions)) return;
        (positiveButton.Caption, negativeButton.Caption) = captions;
        messageControlBlock.Setup(message, control);
        onYes = action;
        positiveButton.Click.RemoveAllListeners();
        if (action is not null) positiveButton.Click.AddListener(action);
        positiveButton.Click.AddListener(Closed);
        Owner.Get<WindowElement>().Show();
    }

    static void Closed() => Events<SFXSplitterEvents>().UIElementClosed?.Invoke();
}
