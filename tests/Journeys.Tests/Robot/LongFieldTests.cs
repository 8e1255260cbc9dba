/*
 * Runs the field through long stretches of game time, once with a robot that brews and once with
 * nobody there. The constructor enters as a guest, and the steps after a restart must enter again
 * before they look at the account or the field. Account is read anew from its provider at each
 * use, so a comparison over time needs a value saved beforehand.
 */
namespace Tests;

public sealed class LongFieldTests : IDisposable
{
    const double TwoWeeks = 14 * 24 * 3600;

    readonly Playtester player = new();

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    public LongFieldTests() => player.EnterAsGuest();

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

    [Fact]
    public void The_field_grows_while_nobody_is_there_and_two_weeks_take_no_time()
    {
        player.Press<GatherWeedsButton>();
        player.Wait(6);
        player.AfterRestart(secondsLater: TwoWeeks, steps: () =>
        {
            player.EnterAsGuest();
            var steps = 0;
            // Attached after entering and just before the call, so the count covers the growth
            // that StartGatherWeeds reports, not what happened during the login.
            EVGlobal.Events<GatherWeedEvents>().WeedGrowProgress += _ => steps++;
            player.The<GameField>().StartGatherWeeds(1);
            var pads = player.The<GameField>().Cells.FindAll(cell => cell.interActivity);
            Assert.InRange(steps, 1, 3 * pads.Count); // proportional to the pads, not to the elapsed time
            // Also fixes the number of interactive cells at six, which makes the limit above 3 * 6
            // = 18 steps for 1,209,600 seconds away. A pad without ready weed would show as 0.
            Assert.Equal([1, 1, 1, 1, 1, 1], pads.Select(cell => cell.WeedReady ? cell.WeedInstance!.Level : 0));
        });
    }
}
