namespace Tests;

public sealed class VideoTests
{
    [Theory, InlineData(true), InlineData(false)]
    public void The_errand_board_offers_videos_only_where_there_are_some(bool hasVideos)
    {
        using var player = new Playtester(isOwnServer: hasVideos);
        player.EnterAsGuest();
        player.Press<MissionButton>();
        player.Press(player.The<MissionEntry>().acceptButton.Owner);
        Term[] offers =
            [Terms.Screens.MissionWindow_AdUpdateText, Terms.Screens.MissionWindow_AdUpdateButton, Terms.Screens.MissionWindow_AccelerateButton];
        Assert.All(offers, offer => Assert.Equal(hasVideos, player.Sees(offer)));
    }
}
