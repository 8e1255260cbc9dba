using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Asks a question and runs the callback only on the positive answer. A new question replaces the open one.</summary>
public sealed class GeneralYesNoDialog : GameComponent
{
    static readonly List<ButtonTextMappings> textMappings =
    [
        new(GeneralYesNoDialogType.YesNo, Terms.UI.GeneralDialogs_Yes, Terms.UI.GeneralDialogs_No),
        new(GeneralYesNoDialogType.OkCancel, Terms.UI.GeneralDialogs_Ok, Terms.UI.GeneralDialogs_Cancel),
    ];

    Action? onYes;

    public required UIGenericDataControlBlock messageControlBlock { get; init; }
    public required Button positiveButton { get; init; }
    public required Button negativeButton { get; init; }

    WindowElement yesNoDialog => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        Events<GlobalUIEvents>().OpenGeneralYesNoDialog += OnOpenGenericYesNoDialog;
        Events<GlobalUIEvents>().WithdrawQuestion += action =>
        {
            if (action == onYes) yesNoDialog.Hide();
        };
        positiveButton.Click.AddListener(OnPositiveButtonClicked);
        negativeButton.Click.AddListener(Closed);
    }

    void OnOpenGenericYesNoDialog(GeneralYesNoDialogType dialogType, Term message, UIFormatControl? control, Action? action)
    {
        if (textMappings.Find(mapping => mapping.dialogType == dialogType) is not { } captions) return;
        (positiveButton.Caption, negativeButton.Caption) = (captions.positiveButtonText, captions.negativeButtonText);
        messageControlBlock.Setup(message, control);
        onYes = action;
        yesNoDialog.Hide(); // comes up anew, in place of an open question
        yesNoDialog.Show();
    }

    void OnPositiveButtonClicked()
    {
        yesNoDialog.Hide();
        onYes?.Invoke();
        Closed();
    }

    static void Closed() => Events<SFXSplitterEvents>().UIElementClosed?.Invoke();

    sealed record ButtonTextMappings(GeneralYesNoDialogType dialogType, Term positiveButtonText, Term negativeButtonText);
}
