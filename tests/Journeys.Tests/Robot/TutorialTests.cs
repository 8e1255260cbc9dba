/*
 * Plays the tutorial with a TutorialRobot: straight through, with attempts to escape, with a
 * restart at each message, and with the rest skipped. The robot follows the messages and tells the
 * phase and whether the tutorial is over. All four ways must lead to the same balances, experience
 * and furniture, which AssertSettled checks. The first test then goes on with the field and home
 * robots.
 */
namespace Tests;

/// <summary>The first steps of a new player, who then plays on with the real server.</summary>
public sealed class TutorialTests : IDisposable
{
    readonly Playtester player = new(playsTutorial: true);
    readonly TutorialRobot robot;

    public TutorialTests() => robot = new(player);

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_new_player_brews_sells_and_buys_and_then_does_so_on_the_server()
    {
        player.EnterAsGuest();
        player.PressesTwice = true;
        robot.PlayUntil(12);
        Assert.Equal((40, 20u, 1), (Account.Balance.Ingame, Account.Experience, Account.DecorationItems.Count));
        robot.PlayToTheEnd();
        AssertSettled();

        var field = new FieldRobot(player);
        var home = new HomeRobot(player, field);
        // Earns in the field first, then tries to furnish, and repeats this until Furnish reports
        // that it is done.
        do
        {
            field.Play(minutes: 3);
            field.GoHome();
        }
        while (!home.Furnish());
        home.AssertAccountIsConsistent();
    }

    [Fact]
    public void Escape_leads_nobody_astray()
    {
        player.EnterAsGuest();
        player.Speak("de");
        new TutorialRobot(player) { TriesToEscape = true }.PlayToTheEnd();
        AssertSettled();
    }

    [Fact]
    public void A_new_player_may_leave_at_any_time()
    {
        player.EnterAsGuest();
        // Each round restarts at the current message, expects the same phase again and then obeys
        // just one step.
        for (var isOver = false; !isOver;)
        {
            var phase = robot.WaitForMessage();
            player.AfterRestart(() =>
            {
                Assert.Equal(phase, robot.WaitForMessage());
                // For example, phase 7 expects 0, phase 9 expects 60 and phase 12 expects 40.
                Assert.Equal(phase switch { < 8 or 37 => 0, < 12 => 60, _ => 40 }, Account.Balance.Ingame);
                robot.Obey();
                isOver = robot.IsOver;
            });
        }
        player.AfterRestart(AssertSettled);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    [InlineData(8)]
    public void Who_skips_the_rest_owns_the_same(int phase)
    {
        player.EnterAsGuest();
        robot.PlayUntil(phase);
        player.Press(Terms.Screens.TutorialDialog_SkipAllButton);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        AssertSettled();
    }

    void AssertSettled()
    {
        // The end may arrive a little after the last press, so the account is read only after it.
        player.WaitUntil(() => robot.IsOver);
        player.Wait(2);
        Assert.Equal(0, robot.Phase);
        Assert.Equal((40, 10, 20u), (Account.Balance.Ingame, Account.Balance.Premium, Account.Experience));
        Assert.Equal([1, 4, 10], Account.LoungeItems.Concat(Account.DecorationItems).Select(item => (int)item.Class));
    }
}
