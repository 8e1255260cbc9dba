namespace Game;

/// <summary>
/// Where invitations can be posted. No address is shipped; without one, an invitation is shown as a link to copy, and the others do nothing.
/// </summary>
public sealed class SocialPosterSettings : SettingsTemplate
{
    /// <summary>The invitation link. {0} is the name of the code's parameter, {1} the code.</summary>
    public string postLink { get; init; } = "thornwick://invitation/?{0}={1}";

    /// <summary>The address of a picture for the post.</summary>
    public string pictureLink { get; init; } = "";

    // The social network's dialog for a new post, and what the post says.
    public string FACEBOOK_URL { get; init; } = "";
    public string FACEBOOK_APP_ID { get; init; } = "";
    public string nameParameter { get; init; } = "";
    public string captionParameter { get; init; } = "";
    public string descriptionParameter { get; init; } = "";
    public string redirectParameter { get; init; } = "";

    // The messenger's page for a new post, and what the post says.
    public string ZALO_URL { get; init; } = "";
    public string ZALO_ACCESS_TOKEN { get; init; } = "";
    public string messageParameter { get; init; } = "";

    /// <summary>The support chat.</summary>
    public string supportLink { get; init; } = "";

    /// <summary>The link by which somebody else joins as this player's friend.</summary>
    public string InvitationFrom(AccountData account) =>
        string.Format(postLink, EVGlobal.Instance.Get<DeepLinkingProvider>().ReferralCodeParameterName, Uri.EscapeDataString(account.ReferralId));
}
