/*
 * Lets the FieldRobot brew and sell potions for an hour, then over three visits with long absences
 * and after a restart, and checks potions, experience and level on the way. The steps build on
 * each other: one player and one robot go through them all, and only the first check compares with
 * the starting experience.
 */
namespace Tests;

public sealed class FieldDayTests : IDisposable
{
    readonly Playtester player = new();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    public FieldDayTests() => player.EnterAsGuest();

    public void Dispose() => player.Dispose();

    /// <summary>The game is balanced for three potions in the first ten minutes.</summary>
    [Fact]
    public void A_day_of_brewing_earns_the_planned_experience()
    {
        player.PopUps = [Terms.UI.KeeperPresenter_KeeperGone, Terms.UI.KeeperPresenter_KeeperBack];
        var (fieldRobot, experience) = (new FieldRobot(player), Account.Experience);
        fieldRobot.Play(minutes: 10);
        Assert.True(fieldRobot.Potions >= 3 && Account.Experience - experience >= 31);
        fieldRobot.Play(minutes: 50);
        Assert.True(Account.Level >= 3); // level 4 needs monsters and missions as well

        // Each absence is 36 frames of 600 seconds. The minigame is closed first, and Play then
        // finds game level 0 and enters a free place itself.
        for (var visit = 0; visit < 3; visit++)
        {
            player.Press<MinigameCloseButton>();
            player.Wait(6 * 3600, frameTime: 600); // the player is away
            fieldRobot.Play(minutes: 3);
        }
        player.AfterRestart(secondsLater: 5 * 3600, steps: () =>
        {
            player.EnterAsGuest();
            Assert.True(player.The<CauldronDropField>().BrewedPotions.Values.All(potion => potion.ReadyAfter == 0));
            fieldRobot.Play(minutes: 3);
        });
    }
}
