namespace Game;

/// <summary>Opens a web page on which the player posts their invitation link.</summary>
public abstract class SocialPoster : GameComponent
{
    protected static SocialPosterSettings Settings => Service<UniversalSOProvider>().Get<SocialPosterSettings>();

    /// <param name="unescaped">The application's id, which the page expects as it stands.</param>
    protected static void Open(string page, (string Key, string Value) unescaped, params (string Key, string Value)[] parameters) =>
        Browser.Open($"{page}?{unescaped.Key}={unescaped.Value}&"
            + string.Join('&', parameters.Select(pair => $"{pair.Key}={Uri.EscapeDataString(pair.Value)}")));
}

/// <summary>Posts the invitation in a social network. Without a configured network it shows the link, to be copied.</summary>
public sealed class FacebookPoster : SocialPoster
{
    protected override void Created() => Events<SocialPosterEvents>().ShareInviteFacebook += Post;

    void Post()
    {
        Debug.Log(this, "Posting to Facebook");
        if (Service<HomeAccountDataProvider>().Data is not { } account) return;
        var link = Settings.InvitationFrom(account);
        if (Settings.FACEBOOK_URL == "")
        {
            Events<ShareSheetEvents>().ShareLink?.Invoke(link);
            return;
        }
        Open(
            Settings.FACEBOOK_URL, ("app_id", Settings.FACEBOOK_APP_ID),
            ("link", link), ("name", Settings.nameParameter), ("caption", Settings.captionParameter),
            ("description", Settings.descriptionParameter), ("picture", Settings.pictureLink), ("redirect_uri", Settings.redirectParameter));
    }
}

/// <summary>Posts the invitation in a messenger after every fifth press on the stars of the dragon's screen.</summary>
public sealed class ZaloPoster : SocialPoster
{
    int starsPressedCount;

    protected override void Created() => Events<DragonRewardEvents>().StarsPressed += OnStarsPressed;

    void OnStarsPressed()
    {
        Debug.Log(this, $"Stars pressed: {++starsPressedCount}");
        if (starsPressedCount < 5) return;
        starsPressedCount = 0;
        Post();
    }

    void Post()
    {
        if (Service<HomeAccountDataProvider>().Data is not { } account) return;
        if (Settings.ZALO_URL == "") Debug.Log(this, "No messenger is configured");
        else
            Open(
                Settings.ZALO_URL, ("app_id", Settings.ZALO_ACCESS_TOKEN),
                ("link", Settings.InvitationFrom(account)), ("message", Settings.messageParameter), ("picture", Settings.pictureLink));
    }
}
