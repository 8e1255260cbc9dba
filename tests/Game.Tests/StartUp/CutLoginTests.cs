/*
 * Breaks the connection at a chosen server call during a login, then checks what the player sees
 * and which accounts the server holds. Cut arms the shared CallCutter, starts the login and calls
 * Reconnect, which waits until the cut has happened before it repairs the proxy. The cut must be
 * armed before the login starts, or the call could pass unharmed. After that, ConfirmOneMessage
 * expects a report of the failure, while AssertPlayingUndisturbed expects none. The Lost value
 * selects what is lost around the call.
 */
namespace Tests;

/// <summary>The connection is cut at each step of each kind of login. The player is told, can go on, and no account is lost or left over.</summary>
public sealed class CutLoginTests : IDisposable
{
    const string Email = "fennel@example.org", Password = "third bubble 3";

    /// <summary>
    /// Field initializers run before the constructor body, so the cutter exists when the
    /// constructor hands it to the Playtester.
    /// </summary>
    readonly CallCutter cutter = new();
    readonly Playtester player;

    public CutLoginTests() => player = new(hasProxy: true, cutter);

    /// <summary>
    /// Looked up at each use, so that code inside AfterRestart reaches the hub registered at that
    /// moment and not one kept from before.
    /// </summary>
    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(nameof(IServer.RegisterGuestAccount), Lost.Call)]
    [InlineData(nameof(IServer.RegisterGuestAccount), Lost.Replies)]
    [InlineData(nameof(IServer.RegisterGuestAccount), Lost.Session)]
    [InlineData(nameof(IServer.RegisterKey), Lost.Call)]
    [InlineData(nameof(IServer.RegisterKey), Lost.Replies)]
    [InlineData(nameof(IServer.RegisterKey), Lost.Session)]
    [InlineData(nameof(IServer.RegisterKey), Lost.Answer)]
    public void A_first_login_that_is_tried_again_leaves_one_account(string call, Lost lost)
    {
        player.ComeToStartMenu();
        Cut(call, lost, player.Press<StartAsGuestButton>);
        ConfirmOneMessage();

        // The failed attempt may have left an account on the server. The guest who enters after
        // the restart must be the sole one there, whether the account was taken up again or
        // replaced.
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            AssertOnlyAccount();
        });
    }

    [Theory]
    [InlineData(Lost.Call)]
    [InlineData(Lost.Replies)]
    public void A_second_cut_only_delays_the_removal_of_the_abandoned_guest(Lost lost)
    {
        player.ComeToStartMenu();
        Cut(nameof(IServer.RegisterKey), Lost.Replies, player.Press<StartAsGuestButton>);
        ConfirmOneMessage();
        // This attempt gets as far as home; its cut hits DeleteKey instead. That is why no message
        // is confirmed here, in contrast to the first cut.
        Cut(nameof(IServer.DeleteKey), lost, player.Press<StartAsGuestButton>);

        AssertPlayingUndisturbed();
        AssertOnlyAccount();
        Assert.Empty(AuthorizationPlayerPrefs.UnansweredPlatforms);
    }

    [Theory]
    [InlineData(nameof(IServer.CheckCompatibility), Lost.Call)]
    [InlineData(nameof(IServer.IsShaftEventActive), Lost.Call)]
    [InlineData(nameof(IServer.AuthorizeKey), Lost.Call)]
    [InlineData(nameof(IServer.AuthorizeKey), Lost.Replies)]
    [InlineData(nameof(IServer.AuthorizeKey), Lost.Answer)]
    public void A_returning_guest_gets_home_without_a_press(string call, Lost lost)
    {
        player.EnterAsGuest();
        var guest = Account.Id;
        // Cut does not fit here, because the login starts by itself during the restart. The cut is
        // therefore armed beforehand, and the handler is added inside, to the hub of the restarted
        // game.
        cutter.CutAt(call, lost, player.Proxy);
        player.AfterRestart(() =>
        {
            Hub.EvtOnAuthorizationSuccess += _ => cutter.OnAccountArrived();
            Reconnect();
            player.ComeHome();
            // The answer has to come over the restored connection, so it proves a session logged
            // in as the guest, where the account data on the device alone would not.
            Assert.Equal(guest, player.Ask(Hub.WhoAmI()));
            if (lost == Lost.Answer) AssertPlayingUndisturbed();
        });
    }

    [Theory]
    [InlineData(nameof(IServer.Authorize), Lost.Call)]
    [InlineData(nameof(IServer.Authorize), Lost.Replies)]
    [InlineData(nameof(IServer.Authorize), Lost.Answer)]
    [InlineData(nameof(IServer.RegisterKey), Lost.Call)]
    [InlineData(nameof(IServer.RegisterKey), Lost.Replies)]
    public void A_password_login_says_that_it_failed_and_works_the_second_time(string call, Lost lost)
    {
        player.ComeToStartMenu();
        // Prepares a registered account by direct hub calls and logs out again, so that the cut
        // falls into the password login and not into the preparation.
        player.Ask(Hub.RegisterGuestAccount(""));
        Assert.True(player.Ask(Hub.ChangeGuestCredentials("Fennel", Email, Password)));
        Hub.Logout();
        Cut(call, lost, LogIn);
        ConfirmOneMessage();

        LogIn();
        player.ComeHome();
        AssertOnlyAccount();
        // Assert.Single fails unless the account has exactly one key: a key left by the attempt
        // that was cut would make two.
        player.Change(world => Assert.Single(world.Players.Single(other => other.Data.Id == Account.Id).Login.Keys));
        player.AfterRestart(player.ComeHome);
    }

    [Theory]
    [InlineData(nameof(IServer.RegisterUser), Lost.Call)]
    [InlineData(nameof(IServer.RegisterUser), Lost.Replies)]
    [InlineData(nameof(IServer.RegisterUser), Lost.Answer)]
    [InlineData(nameof(IServer.RegisterKey), Lost.Call)]
    [InlineData(nameof(IServer.RegisterKey), Lost.Replies)]
    public void A_sign_up_says_that_it_failed_and_costs_the_guest_of_the_device_nothing(string call, Lost lost)
    {
        player.EnterAsGuest();
        var guest = Account.Id;
        EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
        player.Wait(2);
        player.Press<SwitchToRegistrationButton>();
        player.Fill("Fennel", Email, Password, Password);
        Cut(call, lost, () => player.Press(EditKey.Enter));
        ConfirmOneMessage();

        player.AfterRestart(() =>
        {
            // The sign-up was started from the guest's device, so the guest's login must have
            // survived it and lead to the same id.
            player.EnterAsGuest();
            Assert.Equal(guest, Account.Id);
        });
    }

    [Fact]
    public void A_login_that_ends_after_its_connection_leaves_nobody_online()
    {
        player.ComeToStartMenu();
        player.Press<SwitchToRegistrationButton>();
        player.Fill("Fennel", Email, Password, Password);
        Cut(nameof(IServer.RegisterUser), Lost.Session, () => player.Press(EditKey.Enter));
        // The account exists although its connection was lost during the call. The command below
        // must still find nobody online, so the late end of the login may not leave a session
        // behind.
        player.Change(world => Assert.Equal(Email, Assert.Single(world.Players).Data.Email));
        Assert.Contains("Nobody is logged in", player.Do("level me 2"));
    }

    void Cut(string call, Lost lost, Action logIn)
    {
        Hub.EvtOnAuthorizationSuccess += _ => cutter.OnAccountArrived();
        cutter.CutAt(call, lost, player.Proxy);
        logIn();
        Reconnect();
    }

    /// <summary>
    /// Waits for the cut, restores the connection, and lets the game recover. The more attempts have failed before that, the longer the game
    /// waits for its next one.
    /// </summary>
    void Reconnect()
    {
        player.WaitUntil(() => cutter.IsDone);
        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() => Hub.Connected);
        // 20 seconds in frames of 0.1 make 200 frames, which leaves room for a delayed attempt
        // without the cost of fine steps.
        player.Wait(20, frameTime: 0.1);
    }

    void ConfirmOneMessage()
    {
        Assert.False(player.IsAtHome);
        // A sign-up can show the notice about the confirmation mail first. It has to go before the
        // report of the failure can be checked.
        if (player.Sees(Terms.UI.VerifyEmail_NeedCheckEmailMessage.With(Term.Plain(Email)))) player.Press(Terms.UI.GeneralDialogs_Ok);
        Assert.True(SeesMessage);
        player.Press(Terms.UI.GeneralDialogs_Ok);
        // A second dialog behind the first would still show its OK button here.
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
    }

    bool SeesMessage => player.Sees(Terms.Screens.General_NoAnswerText) || player.Sees(Terms.Screens.General_LogInAgainText);

    void AssertPlayingUndisturbed() => Assert.Equal((true, false), (player.IsAtHome, SeesMessage));

    /// <summary>Waits, because the server notices a closed connection in its own time.</summary>
    void AssertOnlyAccount()
    {
        // The wait also ends when no account is left; the comparison below then fails, because the
        // player's own id is missing.
        long[] accounts = [];
        player.WaitUntil(() =>
        {
            player.Change(world => accounts = [.. world.Players.Select(other => other.Data.Id)]);
            return accounts.Length <= 1;
        });
        Assert.Equal([Account.Id], accounts);
    }

    void LogIn()
    {
        var form = player.The<AuthorizationPresenter>();
        // After a failed attempt the form is still open and has no switch button to press; from
        // the start menu it must be opened first. Set then overwrites what the fields held, so a
        // repeated call enters the same words.
        if (!form.Owner.IsShown) player.Press<SwitchToAuthorizationButton>();
        form.emailField.Set(Email);
        form.passwordField.Set(Password);
        player.Press(form.loginButton.Owner);
    }
}
