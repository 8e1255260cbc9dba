namespace Game;

/// <summary>Accepts the invitation with whose link the game was opened, once the player is logged in. New accounts are registered with it.</summary>
public sealed class InvitationCode : GameComponent
{
    bool authorized;

    static DeepLinkingProvider Links => Service<DeepLinkingProvider>();

    protected override void Created()
    {
        Events<AuthorizationEvents>().StartAsGuest += Drop;
        Events<AuthorizationEvents>().SignUpButtonClicked += Drop;
        Events<AuthorizationEvents>().ExternalReferralCodeAvailable += _ => JoinAtFirstChance();
        Events<SystemEvents>().AccountDataAvailable += _ =>
        {
            authorized = true;
            JoinAtFirstChance();
        };
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            authorized = false;
            Drop();
        };
    }

    static void Drop() => Links.ReferralCodeAvailable = false;

    /// <summary>The code counts as used even if the server refuses it; the player can still accept it in the referrals window.</summary>
    void JoinAtFirstChance()
    {
        if (!authorized || Links is not { ReferralCodeAvailable: true, ReferralCode: { Length: > 0 } code }) return;
        Drop();
        if (Account is { ReferralParent: "" })
            BusyServerCall.GetAsync(LocalHub.SetReferralParent(code)).Forget("Accepting an invitation");
        else Events<GlobalUIEvents>().ShowMessage(Terms.UI.ReferralsWindow_AlreadyHasReferrer);
    }
}
