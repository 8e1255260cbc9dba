namespace Game;

/// <summary>Shows a message for each push about the confirmation of the player's e-mail address.</summary>
public sealed class VerifyEmailNotifier : GameComponent
{
    protected override void Created()
    {
        LocalHub.EvtOnNeedEmailConfirmation += () =>
        {
            if (Account is { } account)
                ShowMessage(Terms.UI.VerifyEmail_NeedCheckEmailMessage.With(Term.Plain(account.Email)));
        };
        LocalHub.EvtOnEmailConfirmed += () => ShowMessage(Terms.UI.VerifyEmail_EmailConfirmedMessage);
        LocalHub.EvtOnErrorEmailConfirmation += () => ShowMessage(Terms.UI.VerifyEmail_EmailNotConfirmedMessage);
    }

    static void ShowMessage(Term message) => Events<GlobalUIEvents>().ShowMessage(message);
}
