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
        Display.Resize(width, height);
        player.Speak(language);
        robot.FollowToTheEnd(robot.AssertNothingIsCovered);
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
        robot.FollowToTheEnd(() =>
        {
            HashSet<SceneObject> pressed = [];
            while (robot.Targets is [var target, ..] && player.All<Button>().Select(button => button.Owner)
                .FirstOrDefault(button => !robot.Targets.Contains(button) && !pressed.Contains(button) && CanBePressed(button)) is { } next)
            {
                pressed.Add(next);
                player.Press(next);
                player.WaitUntil(() => robot.HasAdvice || ArrowFollower.IsOver);
            }
        });
    }

    public void Dispose() => player.Dispose();

    static bool CanBePressed(SceneObject button) => button.IsInFront && button.Get<Button>().Interactable;
}
