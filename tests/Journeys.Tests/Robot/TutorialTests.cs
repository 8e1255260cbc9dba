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
    public void A_new_player_brews_sells_and_buys_and_keeps_it_all()
    {
        player.EnterAsGuest();
        robot.PlayToTheEnd();
        Assert.True(player.IsAtHome);
        Assert.Equal((40, 10, 20u), (Account.Balance.Ingame, Account.Balance.Premium, Account.Experience));
        Assert.Equal([1, 4, 10], Account.LoungeItems.Concat(Account.DecorationItems).Select(item => (int)item.Class));
    }
}
