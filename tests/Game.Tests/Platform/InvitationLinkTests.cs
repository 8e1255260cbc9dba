/*
 * Starts games with a link and follows its code from DeepLinkingProvider to the inviter stored in
 * the account. One test checks the parsing alone, one takes the link from a host's sharing dialog,
 * and one lets a guest join by it, both as a new player and as a known one after a restart.
 */
namespace Tests;

/// <summary>Starting the game with an invitation link.</summary>
public sealed class InvitationLinkTests
{
    /// <summary>
    /// In the second link, referrer decodes to
    /// utm_source=mail&amp;utm_content&amp;utm_content=T7=8. The utm_content without a value is
    /// passed over, the next yields T7, and T7 wins over the T1004 of reflink_code. The third
    /// decodes to a text in angle brackets and yields no code.
    /// </summary>
    [Theory]
    [InlineData("thornwick://invitation/?reflink_code=T1004", "T1004")]
    [InlineData("https://example.org/game?a=b&referrer=utm_source%3Dmail%26utm_content%26utm_content%3DT7%3D8&reflink_code=T1004", "T7")]
    [InlineData("thornwick://invitation/?reflink_code=%3Cscript%3E", "")]
    [InlineData("thornwick://invitation/?reflink_code=", "")]
    [InlineData("no address at all", "")]
    public void The_code_is_taken_from_the_link(string link, string code)
    {
        using var player = new Playtester(link: link);
        player.ComeToStartMenu();
        var provider = EVGlobal.Instance.Get<DeepLinkingProvider>();
        Assert.Equal((code, code != ""), (provider.ReferralCode, provider.ReferralCodeAvailable));
    }

    [Fact]
    public void A_friend_joins_through_the_link_that_sharing_shows()
    {
        string link = "", code = "";
        // The host is disposed at the end of this block, before the friend starts; only link and
        // code are carried over.
        using (var host = new Playtester())
        {
            host.EnterAsGuest();
            code = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.ReferralId;
            EVGlobal.Events<SocialPosterEvents>().ShareInviteFacebook!();
            host.Wait(1);
            Assert.True(host.Sees(Terms.Screens.SocialShareDialog_CopyLinkButton));
            link = Clipboard.Get();
        }
        using var friend = new Playtester(link: link);
        friend.ComeToStartMenu();
        Assert.Equal(code, EVGlobal.Instance.Get<DeepLinkingProvider>().ReferralCode);
    }

    [Fact]
    public void A_new_guest_is_registered_with_the_code_and_a_known_one_accepts_it_without_a_question()
    {
        using var player = new Playtester(link: "thornwick://invitation/?reflink_code=T202");
        player.EnterAsGuest();
        Assert.Equal(202, Inviter());
        Assert.False(player.Sees(Terms.UI.ReferralsWindow_AlreadyHasReferrer));

        // Takes the inviter from the server's player, so after the restart the 202 can only come
        // from accepting the link's code again.
        player.Change(world => (world.Players[0].Data.ReferralParent, world.Players[0].Data.ReferralParentId) = ("", 0));
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            Assert.Equal(202, Inviter());
            // Once accepted, the code is used up and no longer offered.
            Assert.False(EVGlobal.Instance.Get<DeepLinkingProvider>().ReferralCodeAvailable);
        });

        static long Inviter() => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!.ReferralParentId;
    }
}
