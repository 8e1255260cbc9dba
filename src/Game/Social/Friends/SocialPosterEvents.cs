namespace Game;

/// <summary>Requests to share the player's own invitation link.</summary>
public sealed class SocialPosterEvents : IEventProvider
{
    public EVEvent? ShareInviteFacebook;
    public EVEvent? ShareInviteNative;
}

public sealed class FacebookButton() : EventButton<SocialPosterEvents>(poster => poster.ShareInviteFacebook?.Invoke());
