namespace Game;

/// <summary>Tells what the server says about the confirmation of the player's e-mail address.</summary>
public sealed class VerifyEmailNotifier : GameComponent
{
    protected override void Created()
    {
        var hub = Service<ILocalHub>();
        hub.EvtOnNeedEmailConfirmation += () =>
        {
            if (Service<HomeAccountDataProvider>().Data is { } account) Say(Terms.UI.VerifyEmail_NeedCheckEmailMessage.With(Term.Plain(account.Email)));
        };
        hub.EvtOnEmailConfirmed += () => Say(Terms.UI.VerifyEmail_EmailConfirmedMessage);
        hub.EvtOnErrorEmailConfirmation += () => Say(Terms.UI.VerifyEmail_EmailNotConfirmedMessage);
    }

    static void Say(Term message) => Events<GlobalUIEvents>().ShowMessage(message);
}
