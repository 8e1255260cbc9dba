namespace Tests;

/// <summary>Whatever happens to the line, the player finds himself in the game again.</summary>
public sealed class KeeperTests : IDisposable
{
    readonly TestServer server = new();
    readonly BadLine line;
    readonly GameClient game;
    readonly List<string> contexts = [];

    public KeeperTests()
    {
        line = new BadLine(server.Address);
        game = new GameClient(line.Address, new AuthorizationKeyProvider(), new HomeAccountDataProvider(), new Reconnector());
        EVGlobal.Events<GameContextEvents>().ActivateGameContext += (name, _) => contexts.Add(name);
    }

    ILocalHub hub => game.Hub;

    public void Dispose()
    {
        game.Dispose();
        line.Dispose();
        server.Dispose();
    }

    /// <summary>As the start screen does it. Returns the player's id.</summary>
    long EnterAsGuest()
    {
        AuthorizationPlayerPrefs.LastLoginKey = game.Wait(hub.RegisterGuestAccount(""));
        Assert.True(game.Wait(EVGlobal.Instance.Get<AuthorizationKeyProvider>().GenerateAuthorizationKeyAsync()));
        return game.Wait(hub.WhoAmI());
    }

    [Theory]
    [InlineData(nameof(BadLine.State.Cut))]
    [InlineData(nameof(BadLine.State.Frozen))]
    [InlineData(nameof(BadLine.State.Garbled))]
    public void All_calls_end_and_the_player_comes_back(string trouble)
    {
        var (me, heard) = (EnterAsGuest(), new List<string>());
        hub.EvtOnUserPostedMessageToPublicChat += line => heard.Add(line.MessageText);
        game.Wait(hub.SendMessageToPublicChat("before"));

        line.Turn(Enum.Parse<BadLine.State>(trouble));
        var pending = Enumerable.Range(0, 20).Select(_ => hub.WhoAmI()).ToList();
        if (trouble != nameof(BadLine.State.Frozen)) game.WaitUntil(() => pending.All(call => call.IsFaulted));
        game.LetPass(60, answered: false);
        Assert.All(pending, call => Assert.True(call.IsFaulted));

        line.Turn(BadLine.State.Good);
        game.LetPass(20);
        Assert.Equal(me, game.Wait(hub.WhoAmI()));
        game.Wait(hub.SendMessageToPublicChat("after"));
        Assert.Equal(["before", "after"], heard);
        Assert.Empty(contexts);
    }

    [Fact]
    public void A_restarted_server_knows_the_player_without_being_asked()
    {
        var me = EnterAsGuest();
        server.Restart();
        game.LetPass(20);
        Assert.Equal(me, game.Wait(hub.WhoAmI()));
    }

    [Fact]
    public void Who_is_no_longer_let_in_is_shown_the_way_out()
    {
        EnterAsGuest();
        server.Change(world => world.Players.ForEach(player => player.Login.Keys.Clear()));
        line.Turn(BadLine.State.Cut);
        game.LetPass(60);
        Assert.Empty(contexts);

        line.Turn(BadLine.State.Good);
        game.LetPass(20);
        Assert.Equal([nameof(LogoutScreenGameContext)], contexts);
    }

    [Fact]
    public void Who_has_logged_out_is_not_logged_in_again()
    {
        EnterAsGuest();
        EVGlobal.Events<GameContextEvents>().GameContextActivated!(nameof(LogoutScreenGameContext), 0);
        server.Restart();
        game.LetPass(20);
        Assert.Equal(-1, game.Wait(hub.WhoAmI()));
    }

    [Fact]
    public void A_new_login_can_be_asked_for_while_the_line_is_down()
    {
        var logins = 0;
        EnterAsGuest();
        hub.EvtOnAuthorizationSuccess += _ => logins++;
        line.Turn(BadLine.State.Cut);
        game.LetPass(8);
        EVGlobal.Events<SystemEvents>().AccountDataUnavailable!();
        EVGlobal.Events<SystemEvents>().Disconnect!();
        line.Turn(BadLine.State.Good);
        game.LetPass(20);
        Assert.Equal(1, logins);
    }

    [Fact]
    public void A_forgotten_login_is_noticed_and_mended()
    {
        var me = EnterAsGuest();
        game.Wait(hub.Logout());
        game.LetPass(20);
        Assert.Equal(me, game.Wait(hub.WhoAmI()));
    }

    [Fact]
    public void Two_games_can_share_an_account()
    {
        var (me, other, heard) = (EnterAsGuest(), game.ConnectAnother(), new List<string>());
        hub.EvtOnUserPostedMessageToPublicChat += line => heard.Add($"here {line.MessageText}");
        other.EvtOnUserPostedMessageToPublicChat += line => heard.Add($"there {line.MessageText}");
        var (email, platform) = (AuthorizationPlayerPrefs.LastLoginKey, AuthorizationPlayerPrefs.PlayerAuthorizationPlatform);
        Assert.Equal(ReasonCode.Ok, game.Wait(other.AuthorizeKey(email, platform, AuthorizationPlayerPrefs.PlayerAuthorizationKey)));

        game.Wait(other.SendMessageToPublicChat("1"));
        game.Wait(hub.SendMessageToPublicChat("2"));
        game.WaitUntil(() => heard.Count == 4);
        Assert.Equal(["here 1", "here 2", "there 1", "there 2"], heard.Order());

        game.Wait(other.Logout());
        game.LetPass(20);
        Assert.Equal(me, game.Wait(hub.WhoAmI()));
        Assert.Empty(contexts);
    }

    [Fact]
    public void A_key_that_the_server_does_not_replace_stays_good()
    {
        var me = EnterAsGuest();
        game.Wait(hub.Logout());
        var keys = EVGlobal.Instance.Get<AuthorizationKeyProvider>();
        Assert.False(game.Wait(keys.GenerateAuthorizationKeyAsync()));
        Assert.True(game.Wait(keys.AuthorizeWithKeyAsync(AuthorizationPlayerPrefs.LastLoginKey)));
        Assert.Equal(me, game.Wait(hub.WhoAmI()));
    }

    [Fact]
    public void A_resting_line_costs_nothing()
    {
        EnterAsGuest();
        game.LetPass(1);
        Assert.Equal(0, Habit.BytesOf(() =>
        {
            for (var i = 0; i < 100; i++) game.Frame(0.001);
        }));
    }
}
