/*
 * Answers both share requests with one handler, which makes the invitation link from the current
 * account and raises ShareLink for the dialog to show.
 */
namespace Game;

/// <summary>Passes the player's invitation link to the share sheet.</summary>
public sealed class NativeSharingPoster : GameComponent
{
    protected override void Created()
    {
        Events<SocialPosterEvents>().ShareInviteNative += NativeSharing;
        Events<ReferralsWindowEvents>().ShareInvite += NativeSharing;
    }

    void NativeSharing()
    {
        // Without an account there is no link to make.
        if (Account is not { } account) return;
        var link = Service<UniversalSOProvider>().Get<SocialPosterSettings>().InvitationFrom(account);
        Debug.Log(this, $"Native sharing link {link}");
        Events<ShareSheetEvents>().ShareLink?.Invoke(link);
    }
}
