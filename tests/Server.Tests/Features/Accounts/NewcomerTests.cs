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

    [Fact]
    public void Whoever_was_invited_counts_from_the_end_of_the_tutorial_and_leaves_nothing_behind_without_it()
    {
        game.RegisterGuest(game.Hub);
        game.Wait(game.Hub.FinishTutorial());
        var (me, stranger) = (Me.Id, game.ConnectAnother());
        for (var i = 0; i < 5; i++)
        {
            game.RegisterGuest(stranger);
            game.Wait(stranger.SetReferralParent($"T{me}"));
            game.Wait(stranger.RegisterGuestAccount($"T{me}"));
        }
        Assert.Equal((0, 1, 0), FriendsLettersAndChildren());

        game.Wait(stranger.FinishTutorial());
        game.Wait(stranger.FinishTutorial());
        Assert.Equal((1, 2, 1), FriendsLettersAndChildren());

        (int, int, int) FriendsLettersAndChildren()
        {
            var counts = (0, 0, 0);
            server.Change(world =>
            {
                var player = world.Player(me)!;
                counts = (player.Circle.Friends.Count, player.Mailbox.Letters.Count, server.Service<FamilyTree>().ChildrenOf(player).Count);
            });
            return counts;
        }
    }
}
