using Server;

namespace Tests;

/// <summary>What the server does for players who are still in the tutorial, and when they finish it.</summary>
public sealed class NewcomerTests : IDisposable
{
    readonly TestServer server = new(playsTutorial: true);
    readonly GameClient game;

    public NewcomerTests() => game = new(server.Address);

    AccountData Me => game.Wait(game.Hub.GetAccountsData([game.Wait(game.Hub.WhoAmI())]))[0];

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Fact]
    public void The_starting_goods_are_given_once_and_the_first_hour_begins_then()
    {
        game.RegisterGuest(game.Hub);
        server.LetPass(7200);
        Assert.Equal((false, 0, 0), (Me.TutorialFinished, Me.Balance.Ingame, Me.LoungeItems.Count));
        server.Change(world => Assert.Empty(world.Players[0].Mailbox.Letters));

        for (var i = 0; i < 2; i++)
        {
            Assert.True(game.Wait(game.Hub.FinishTutorial()));
            Assert.Equal((true, 40, 10, 20u), (Me.TutorialFinished, Me.Balance.Ingame, Me.Balance.Premium, Me.Experience));
            Assert.Equal((2, 1, 21), (Me.LoungeItems.Count, Me.DecorationItems.Count, Me.FullPower));
        }
        server.LetPass(1);
        server.Change(world => Assert.Single(world.Players[0].Mailbox.Letters));
        server.LetPass(3600);
        server.Change(world => Assert.True(world.Players[0].Mailbox.TimedCount > 0));
    }
}
