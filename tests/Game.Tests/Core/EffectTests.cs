/*
 * Checks visual effects by running scenes for a while and comparing positions, colours or
 * visibility before and after. The first test plays the whole game through Playtester, while the
 * others load only the objects they need into a small scene.
 */
namespace Tests;

public sealed class EffectTests
{
    [Fact]
    public void The_eye_clears_the_view_and_another_screen_brings_everything_back()
    {
        using var player = new Playtester();
        player.EnterAsGuest();
        var shop = Terms.Screens.HomeRoom_ShopWindowButton;
        player.PressesTwice = true;
        player.Press<ClearViewButton>();
        Assert.False(player.Sees(shop));
        player.Press<ClearViewButton>();
        Assert.True(player.Sees(shop));

        // The view is left cleared when the screen changes. On return the shop button is visible
        // again, and the next press hides it, so the state of the eye was reset too and not just
        // the objects.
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
    public void What_turns_or_pulses_does_so_about_its_middle_wherever_it_is_placed()
    {
        SceneObject[] moving =
        [
            Kit.TurningRays(440).At(Place.Top, 0, -8),
            Kit.Badge("!", 44).At(Place.TopRight, -2, -2)[new CustomScaleAnimation { angularVelocity = 4 }]
        ];
        // This query is deferred: ToList stores the places before the wait, and Zip runs it again
        // afterwards to get the new ones.
        var places = moving.Select(item => item.Middle);
        using var scene = new SmallScene(Kit.Box().Size(900, 680)[moving]);
        var before = places.ToList();
        scene.Wait(0.5);
        Assert.All(places.Zip(before), pair => Assert.InRange((pair.First - pair.Second).Length(), 0, 0.01));
        // Without this an object that never moved would pass the check above.
        Assert.All(moving, item => Assert.True(item.Transform.Angle > 0 || item.Transform.LocalScale.X != 1));
    }

    [Fact]
    public void Transparency_replaces_the_alpha_of_the_images_that_were_active_when_they_were_collected()
    {
        var (shown, late) = (Kit.Image(Art.Ui.Kit.Coin), Kit.Image(Art.Ui.Kit.Gem).Off());
        using var scene = new SmallScene(Kit.Box()[shown, late, new UITransparencyEffector().As(out var effector)]);
        effector.SetTransparency(0.5f);
        // Switched on after the first call, the image is not among those collected, so it keeps
        // 255 while the other gets 0.2 × 255 = 51. ResetDrawables makes the next call collect
        // again.
        late.Active = true;
        effector.SetTransparency(0.2f);
        Assert.Equal((51, 255), (shown.Get<Image>().Color.Alpha, late.Get<Image>().Color.Alpha));
        effector.ResetDrawables();
        effector.SetTransparency(0);
        Assert.Equal(0, late.Get<Image>().Color.Alpha);
    }

    [Fact]
    public void A_cloud_turns_round_at_its_highest_and_its_lowest_point()
    {
        using var scene = new Scene(new Display());
        var cloud = new SceneObject("Cloud")[new CloudAnimationController(20)];
        scene.Load(cloud);
        List<float> heights = [];
        // Ten seconds in steps of 0.05. The cloud may pass its limit of 20 by the last step before
        // it turns, hence the margin of 1.
        for (var i = 0; i < 200; i++)
        {
            scene.Frame(0.05);
            heights.Add(cloud.Transform.AnchoredPosition.Y);
        }
        Assert.InRange(heights.Max(), 20, 21);
        Assert.InRange(heights.Min(), -21, -20);
    }
}
