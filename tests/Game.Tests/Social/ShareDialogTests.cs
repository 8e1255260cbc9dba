namespace Tests;

public sealed class ShareDialogTests
{
    [Fact]
    public void A_shared_link_is_copied_and_the_player_is_told()
    {
        const string Link = "https://thornwick.example/?reflink_code=T7&a={coin}";
        using var player = new Playtester();
        player.EnterAsGuest();

        EVGlobal.Events<ShareSheetEvents>().ShareLink!(Link);
        player.Wait(0.5);
        Assert.Equal(Link, Clipboard.Get());
        Assert.True(player.Sees(Term.Plain(Link)) && player.Sees(Terms.Screens.SocialShareDialog_CopiedText));

        Clipboard.Set("something else");
        player.Press(Terms.Screens.SocialShareDialog_CopyLinkButton);
        Assert.Equal(Link, Clipboard.Get());
        Assert.True(player.Sees(Terms.Screens.SocialShareDialog_CopiedButton));

        player.Press(EditKey.Escape);
        player.Wait(0.5);
        Assert.False(player.Sees(Terms.Screens.SocialShareDialog_CopiedText));
    }
}
