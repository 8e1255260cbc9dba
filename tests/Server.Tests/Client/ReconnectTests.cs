namespace Tests;

/// <summary>The client reconnects and logs in again after any failure of the connection.</summary>
public sealed class ReconnectTests : IDisposable
{
    readonly TestServer server = new();
    readonly FaultyProxy proxy;
    readonly GameClient game;
    readonly List<string> contexts = [];

    public ReconnectTests()
    {
        proxy = new FaultyProxy(server.Address);
        game = new GameClient(proxy.Address, new AuthorizationKeyProvider(), new HomeAccountDataProvider(), new Reconnector());
        EVGlobal.Events<GameContextEvents>().ActivateGameContext += (name, _) => contexts.Add(name);
    }

    ILocalHub hub => game.Hub;

    public void Dispose()
    {
        game.Dispose();
        proxy.Dispose();
        server.Dispose();
    }

    /// <summary>Logs in the way the start screen does. Returns the player's id.</summary>
    long EnterAsGuest()
    {
        AuthorizationPlayerPrefs.LastLoginKey = game.Wait(hub.RegisterGuestAccount(""));
        Assert.True(game.Wait(EVGlobal.Instance.Get<AuthorizationKeyProvider>().GenerateAuthorizationKeyAsync()));
        return game.Wait(hub.WhoAmI());
    }

    [Theory]
    [InlineData(nameof(FaultyProxy.State.Cut))]
    [InlineData(nameof(FaultyProxy.State.Frozen))]
    [InlineData(nameof(FaultyProxy.State.Garbled))]
    public void All_calls_end_and_the_player_comes_back(string trouble)
    {
        var (me, heard) = (EnterAsGuest(), new List<string>());
        hub.EvtOnUserPostedMessageToPublicChat += line => heard.Add(line.MessageText);
        game.Wait(hub.SendMessageToPublicChat("before"));

        proxy.SetState(Enum.Parse<FaultyProxy.State>(trouble));
        var pending = Enumerable.Range(0, 20).Select(_ => hub.WhoAmI()).ToList();
        if (trouble != nameof(FaultyProxy.State.Frozen)) game.WaitUntil(() => pending.All(call => call.IsFaulted));
        game.LetPass(60, answered: false);
        Assert.All(pending, call => Assert.True(call.IsFaulted));

        proxy.SetState(FaultyProxy.State.Good);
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
    public void A_rejected_key_leads_to_the_logout_screen()
    {
        EnterAsGuest();
        server.Change(world => world.Players.ToList().ForEach(player => player.Login.Keys.Clear()));
        proxy.SetState(FaultyProxy.State.Cut);
        game.LetPass(60);
        Assert.Empty(contexts);

        proxy.SetState(FaultyProxy.State.Good);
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
    public void A_new_login_can_be_asked_for_while_the_connection_is_down()
    {
        var logins = 0;
        EnterAsGuest();
        hub.EvtOnAuthorizationSuccess += _ => logins++;
        proxy.SetState(FaultyProxy.State.Cut);
        game.LetPass(8);
        EVGlobal.Events<SystemEvents>().AccountDataUnavailable!();
        EVGlobal.Events<SystemEvents>().Disconnect!();
        proxy.SetState(FaultyProxy.State.Good);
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
    public void An_idle_connection_allocates_nothing()
    {
        EnterAsGuest();
        game.LetPass(1);
        Assert.Equal(0, Allocations.BytesOf(() =>
        {
            for (var i = 0; i < 100; i++) game.Frame(0.001);
        }));
    }
}
