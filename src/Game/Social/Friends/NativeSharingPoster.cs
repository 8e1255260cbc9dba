namespace Game;

/// <summary>Makes the player's invitation link and passes it to the share sheet.</summary>
public sealed class NativeSharingPoster : GameComponent
{
    /// <summary>{0} is the name of the link's parameter, {1} the player's referral code.</summary>
    public string postLink { get; init; } = "https://thornwick.example/?{0}={1}";

    protected override void Created()
    {
        Events<SocialPosterEvents>().ShareInviteNative += NativeSharing;
        Events<ReferralsWindowEvents>().ShareInvite += NativeSharing;
    }

    void NativeSharing()
    {
        if (Service<HomeAccountDataProvider>().Data is not { } account) return;
        var link = string.Format(postLink, Service<DeepLinkingProvider>().ReferralCodeParameterName, account.ReferralId);
        Debug.Log(this, $"Native sharing link {link}");
        Events<ShareSheetEvents>().ShareLink?.Invoke(link);
    }
}
