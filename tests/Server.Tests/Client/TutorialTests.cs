namespace Tests;

/// <summary>A player who has not finished the tutorial plays it offline and then returns to the server.</summary>
public sealed class TutorialTests : IDisposable
{
    readonly TestServer server = new(playsTutorial: true);
    readonly GameClient game;
    readonly List<string> heard = [];

    public TutorialTests()
    {
        game = new GameClient(server.Address, new AuthorizationKeyProvider(), new HomeAccountDataProvider(), new Reconnector());
        ((GeneralNetworkHub)game.Hub).AddHub<TutorialNetworkModule>();
        var (news, tutorial) = (EVGlobal.Events<SystemEvents>(), EVGlobal.Events<TutorialEvents>());
        news.SwitchHub += hub => heard.Add(hub.Name);
        news.AccountDataAvailable += account => heard.Add($"account with {account.LoungeItems.Count} items, finished {account.TutorialFinished}");
        tutorial.StartTutorial += user => heard.Add($"start {user == Account!.Id}");
        tutorial.SetTutorialElementsActive += on => heard.Add($"elements {on}");
    }

    static AccountData? Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data;
    static AuthorizationKeyProvider Keys => EVGlobal.Instance.Get<AuthorizationKeyProvider>();

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Fact]
    public void The_tutorial_begins_with_the_key_and_ends_with_a_new_login()
    {
        var login = game.Wait(game.Hub.RegisterGuestAccount(""));
        var me = game.Wait(game.Hub.WhoAmI());
        AuthorizationPlayerPrefs.LastLoginKey = login;
        Assert.True(game.Wait(Keys.GenerateAuthorizationKeyAsync()));
        game.WaitUntil(() => Account is not null);
        Assert.Empty(heard);

        EVGlobal.Events<SystemEvents>().AuthKeyGenerated!();
        Assert.Equal(["TutorialNetworkModule", "account with 1 items, finished False", "start True", "elements False"], heard);
        Account!.Experience = 50;
        EVGlobal.Events<TutorialEvents>().PhaseSwitched!(0, 1);
        Assert.Equal(50ul, InternalAccountData.Load(me)!.Experience);
        Assert.Null(InternalAccountData.Load(me + 1));

        heard.Clear();
        EVGlobal.Events<TutorialEvents>().TutorialFinished!();
        game.LetPass(5);
        game.WaitUntil(() => heard.Count == 3);
        Assert.Equal(["SignalRCoreNetworkClient", "elements True", "account with 2 items, finished True"], heard);
        Assert.Equal(me, Account!.Id);
        Assert.Null(InternalAccountData.Load(me));
    }

    [Fact]
    public void The_previous_players_key_does_not_start_the_tutorial()
    {
        game.RegisterGuest(game.Hub);
        EVGlobal.Events<SystemEvents>().AuthKeyGenerated!();
        EVGlobal.Events<GameContextEvents>().GameContextActivated!(nameof(LogoutScreenGameContext), 0);
        heard.Clear();
        game.Hub.OnAuthorizationSuccess(new() { Id = 7 });
        Assert.Empty(heard);
    }

    [Fact]
    public void The_next_player_does_not_inherit_a_tutorial_that_never_began()
    {
        game.Hub.OnAuthorizationSuccess(new() { Id = 7 });
        game.Hub.OnLoggedOut();
        heard.Clear();
        game.Hub.OnAuthorizationSuccess(new() { Id = 8, TutorialFinished = true });
        EVGlobal.Events<SystemEvents>().AuthKeyGenerated!();
        Assert.Equal(["account with 0 items, finished True"], heard);
    }
}
