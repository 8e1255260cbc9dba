namespace Game;

/// <summary>Tells the player at home of each push about the confirmation of the e-mail address.</summary>
public sealed class VerifyEmailNotifier : GameComponent
{
    readonly Queue<Term> messages = [];

    protected override void Created()
    {
        LocalHub.EvtOnNeedEmailConfirmation += () =>
        {
            if (Account is { } account) messages.Enqueue(Terms.UI.VerifyEmail_NeedCheckEmailMessage.With(Term.Plain(account.Email)));
        };
        LocalHub.EvtOnEmailConfirmed += () => messages.Enqueue(Terms.UI.VerifyEmail_EmailConfirmedMessage);
        LocalHub.EvtOnErrorEmailConfirmation += () => messages.Enqueue(Terms.UI.VerifyEmail_EmailNotConfirmedMessage);
        Events<SystemEvents>().AccountDataUnavailable += messages.Clear;
        News.ShowAtHome(() => messages.Count > 0, () => Events<GlobalUIEvents>().ShowMessage(messages.Dequeue()));
    }
}
