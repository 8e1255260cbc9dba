namespace Game;

/// <summary>Tells the player at home what the server has pushed last about the confirmation of the e-mail address.</summary>
public sealed class VerifyEmailNotifier : GameComponent
{
    /// <summary>Not told yet. Newer news replace it, because it is no longer true then.</summary>
    Term? news;

    protected override void Created()
    {
        LocalHub.EvtOnNeedEmailConfirmation += () =>
        {
            if (Account is { } account) news = Terms.UI.VerifyEmail_NeedCheckEmailMessage.With(Term.Plain(account.Email));
        };
        LocalHub.EvtOnEmailConfirmed += () => news = Terms.UI.VerifyEmail_EmailConfirmedMessage;
        LocalHub.EvtOnErrorEmailConfirmation += () => news = Terms.UI.VerifyEmail_EmailNotConfirmedMessage;
        Events<SystemEvents>().AccountDataUnavailable += () => news = null;
        News.ShowAtHome(() => news is not null, Tell);
    }

    void Tell()
    {
        Events<GlobalUIEvents>().ShowMessage(news!.Value);
        news = null;
    }
}
