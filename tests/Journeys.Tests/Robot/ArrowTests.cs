/*
 * Checks that the tutorial can be finished by following its arrows alone, in several window sizes
 * and after pressing everything else first. Both tests hand FollowToTheEnd an action that runs
 * before each step, once an arrow or a message gives advice, and the ArrowFollower then does the
 * step itself.
 */
namespace Tests;

public sealed class ArrowTests : IDisposable
{
    readonly Playtester player = new(playsTutorial: true);
    readonly ArrowFollower robot;

    public ArrowTests()
    {
        robot = new(player);
        player.EnterAsGuest();
    }

    static Display Display => EVGlobal.Instance.Owner.Scene!.Display;

    [Theory]
    [InlineData(1280, 745, "en")]
    [InlineData(900, 1400, "de")]
    [InlineData(2600, 745, "en")]
    public void The_arrows_alone_lead_through_the_first_steps_in_any_window(int width, int height, string language)
    {
        player.Speak(language);
        // Each step goes from 1280 by 745 to the tested size, so arrows and guide must also follow
        // a resize while they are shown; the short waits give the layout time to settle.
        robot.FollowToTheEnd(() =>
        {
            Display.Resize(1280, 745);
            player.Wait(0.3);
            Display.Resize(width, height);
            player.Wait(0.3);
            robot.AssertNothingIsCovered();
        });
        player.Wait(2);
        Assert.False(player.Sees(Terms.Screens.General_NoAnswerText));
    }

    /// <summary>
    /// Presses everything that can be pressed in each step, except for what leads on. The tutorial's stand-in for the server logs an error
    /// for each call that it doesn't know.
    /// </summary>
    [Fact]
    public void Who_presses_everything_else_first_calls_no_server_and_finds_back()
    {
        HashSet<(int Phase, SceneObject Button)> pressed = [];
        robot.FollowToTheEnd(() =>
        {
            while (robot.Phase != 0 && FindOther() is { } other)
            {
                // Kept before the press, since the press may change the phase and the failure
                // message has to name the old one.
                var phase = robot.Phase;
                pressed.Add((phase, other));
                player.Press(other);
                player.Wait(1);
                Assert.True(robot.HasAdvice, $"Nothing shows the way after a press on '{other}' in phase {phase}");
            }
        });
        Assert.InRange(pressed.Count, 10, 100);

        // The phase is part of the key, so a button pressed in one phase is tried again in the
        // next.
        SceneObject? FindOther() => Pressable.FirstOrDefault(item => !robot.Targets.Contains(item) && !pressed.Contains((robot.Phase, item)));
    }

    public void Dispose() => player.Dispose();

    /// <summary>Buttons, and the things in the room.</summary>
    IEnumerable<SceneObject> Pressable =>
    [
        .. player.All<Button>().Where(button => button.Interactable && button.Owner.IsInFront).Select(button => button.Owner),
        .. player.All<WorldItemEntityInstance>().Select(item => item.Owner).Where(item => item.IsShown && Display.Owner.Scene!.Reaches(item, out _))
    ];
}
