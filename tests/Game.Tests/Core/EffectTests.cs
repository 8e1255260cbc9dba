namespace Tests;

public sealed class EffectTests
{
    [Fact]
    public void The_eye_clears_the_view_and_another_screen_brings_everything_back()
    {
        using var player = new Playtester();
        player.EnterAsGuest();
        var shop = Terms.Screens.HomeRoom_ShopWindowButton;
        player.Press<ClearViewButton>();
        Assert.False(player.Sees(shop));
        player.Press<ClearViewButton>();
        Assert.True(player.Sees(shop));

        player.Press<ClearViewButton>();
        var contexts = EVGlobal.Events<GameContextEvents>();
        contexts.ActivateGameContext!(nameof(AuthorizationScreenGameContext), 0);
        player.Wait(1);
        contexts.ActivateGameContext!(nameof(HomeRoomGameContext), 0);
        player.Wait(1);
        Assert.True(player.Sees(shop));
        player.Press<ClearViewButton>();
        Assert.False(player.Sees(shop));
    }

    [Fact]
    public void A_cloud_turns_round_at_its_highest_and_its_lowest_point()
    {
        using var scene = new Scene(new Display());
        var cloud = new SceneObject("Cloud")[new CloudAnimationController(20)];
        scene.Load(cloud);
        List<float> heights = [];
        for (var i = 0; i < 200; i++)
        {
            scene.Frame(0.05);
            heights.Add(cloud.Transform.AnchoredPosition.Y);
        }
        Assert.InRange(heights.Max(), 20, 21);
        Assert.InRange(heights.Min(), -21, -20);
    }
}
