/*
 * Listens for ShowMessage and routes each message to one of three dialog boxes, which fill in text
 * and buttons themselves. HideMessage and both button answers lead to HideDialog, which clears
 * everything.
 */
namespace Game;

/// <summary>Shows the messages of the tutorial and of the context help, each in the box of its position.</summary>
public sealed class TutorialInterface : GameComponent
{
    /// <summary>Keeps the game from being touched behind a message that has buttons.</summary>
    public SceneObject? blockingBackground { get; init; }
    public required TutorialDialog topDialog { get; init; }
    public required TutorialDialog topMirrorDialog { get; init; }
    public required TutorialDialog bottomDialog { get; init; }

    public WindowElement tutorialCanvas { get => field ??= Owner.Get<WindowElement>(); init; }

    protected override void Created()
    {
        Events<TutorialEvents>().ShowMessage += Setup;
        Events<TutorialEvents>().HideMessage += HideDialog;
        Events<TutorialEvents>().MessageForth += _ => HideDialog();
        Events<TutorialEvents>().MessageStop += _ => HideDialog();
    }

    public void Setup(int id, string dialogMessageKey, TutorialMessageType messageType, TutorialMessagePosition messagePosition)
    {
        // A silent message has no buttons, so the game behind it must stay touchable for the
        // player to go on.
        blockingBackground?.Active = messageType is not TutorialMessageType.Silent;
        // Five positions share three boxes: Bottom, BottomMirror and Center use the bottom one,
        // and Top falls to the default.
        var dialog = messagePosition switch
        {
            TutorialMessagePosition.Bottom or TutorialMessagePosition.BottomMirror or TutorialMessagePosition.Center => bottomDialog,
            TutorialMessagePosition.TopMirror => topMirrorDialog,
            _ => topDialog
        };
        dialog.Setup(id, dialogMessageKey, messageType);
        tutorialCanvas.Show();
    }

    /// <summary>
    /// Which box is in use isn't remembered, so all are hidden; each also withdraws its open skip
    /// question.
    /// </summary>
    public void HideDialog()
    {
        tutorialCanvas.Hide();
        topDialog.Hide();
        topMirrorDialog.Hide();
        bottomDialog.Hide();
    }
}
