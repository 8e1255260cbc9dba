namespace Game;

/// <summary>Tells the player at home what the server has pushed last about the confirmation of the e-mail address.</summary>
public sealed class VerifyEmailNotifier : GameComponent
{
    /// <summary>Not told yet. Newer news replace it, because it is no longer true then.</summary>
    Term? news;

    protected override void Created()
    {
        var home = new RoomInteriorContextCheck();
        LocalHub.EvtOnNeedEmailConfirmation += () =>
        {
            if (Account is { } account) news = Terms.UI.VerifyEmail_NeedCheckEmailMessage.With(Term.Plain(account.Email));
        };
        LocalHub.EvtOnEmailConfirmed += () => Answer(Terms.UI.VerifyEmail_EmailConfirmedMessage);
        LocalHub.EvtOnErrorEmailConfirmation += () => Answer(Terms.UI.VerifyEmail_EmailNotConfirmedMessage);
        Events<SystemEvents>().AccountDataUnavailable += () => news = null;
        News.ShowAtHome(() => news is not null, Tell);

        // Also over an open window, such as the settings, where the player waits for it.
        void Answer(Term message)
        {
            news = message;
            if (home.ContextActive && Account is { TutorialFinished: true }) Tell();
        }
    }

    void Tell()
    {
        Events<GlobalUIEvents>().ShowMessage(news!.Value);
        news = null;
    }
}
