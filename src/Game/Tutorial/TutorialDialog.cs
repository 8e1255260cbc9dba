namespace Game;

/// <summary>One message box. Its buttons answer with the id of the message.</summary>
public sealed class TutorialDialog : GameComponent
{
    Action? skipAll;

    public Button? forthButton { get; init; }
    public Button? skipAllButton { get; init; }
    public SceneObject? buttons { get; init; }
    public required Text messageText { get; init; }
    public required Text tutorialId { get; init; }
    public string tutorialLocalizationCategory { get; init; } = "Tutorial";

    public WindowElement dialogWindow { get => field ??= Owner.Get<WindowElement>(); init; }

    /// <summary>The id tells players nothing: phases do not run in its order.</summary>
    protected override void Created() => tutorialId.Owner.Active = Service<ConfigurationManager>().Get<DebugSettings>().debugLog;

    /// <param name="id">Shown to developers. A message of the context help has the id 0 and shows none.</param>
    public void Setup(int id, string dialogMessageKey, TutorialMessageType messageType)
    {
        messageText.Content = new Term($"{tutorialLocalizationCategory}/{dialogMessageKey}");
        tutorialId.Content = id == 0 ? "" : $"{id}";
        dialogWindow.Show();
        buttons?.Active = messageType is not TutorialMessageType.Silent;
        Setup(forthButton, messageType is not TutorialMessageType.Silent, () => OnClickForth(id));
        Setup(skipAllButton, messageType is TutorialMessageType.ForthAndStop, () => OnClickSkipAll(id));
    }

    /// <summary>Also withdraws the question whether to skip everything: its "yes" must not outlast the message, for instance after logout.</summary>
    public void Hide()
    {
        dialogWindow.Hide();
        if (skipAll is not null) Events<GlobalUIEvents>().WithdrawQuestion?.Invoke(skipAll);
        skipAll = null;
    }

    static void Setup(Button? button, bool isActive, Action onClick)
    {
        if (button is null) return;
        button.Owner.Active = isActive;
        button.Click.RemoveAllListeners();
        if (isActive) button.Click.AddListener(onClick);
    }

    void OnClickForth(int id)
    {
        Hide();
        Events<TutorialEvents>().MessageForth?.Invoke(id);
    }

    void OnClickSkipAll(int id)
    {
        skipAll = () =>
        {
            Hide();
            Events<TutorialEvents>().MessageStop?.Invoke(id);
        };
        Events<GlobalUIEvents>().Ask(Terms.UI.TutorialDialog_StopMessage, skipAll);
    }
}
