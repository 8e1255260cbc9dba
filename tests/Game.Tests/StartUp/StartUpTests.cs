/*
 * Plays the ways into and out of an account against a server behind a proxy: policy, guest,
 * sign-up, password login, logout and reset. A test acts through the Playtester's keys and
 * buttons, or raises the game's events where no button leads there, and then compares the Account
 * or the screen. AfterRestart separates what the device has stored from what was merely in memory,
 * so most checks of keys and preferences stand inside it. Where the server's side matters, Change
 * alters its world directly, and the proxy takes the connection away and gives it back.
 */
namespace Tests;

/// <summary>First start, registration, login and logout.</summary>
public sealed class StartUpTests : IDisposable
{
    /// <summary>
    /// The capital letter matters: the account keeps the address as typed, while the messages about
    /// a password reset show it in lower case.
    /// </summary>
    const string Email = "Fennel@example.org", Password = "third bubble 3";

    readonly Playtester player = new(hasProxy: true);

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void A_guest_accepts_the_policy_once_and_needs_no_press_ever_after()
    {
        player.WaitUntil(() => player.Sees(Terms.Screens.PrivacyPolicyForm_Title));
        // Closing the policy is not accepting it, so it must still be there afterwards.
        player.Press<PrivacyPolicyFormCloseButton>();
        Assert.True(player.Sees(Terms.Screens.PrivacyPolicyForm_Title));

        player.EnterAsGuest();
        var guest = Account.Id;
        player.AfterRestart(() =>
        {
            // ComeHome stands where EnterAsGuest stood before the restart: the saved login has to
            // do the rest, with the policy not asked for again.
            player.ComeHome();
            Assert.Equal(guest, Account.Id);
        });
    }

    [Fact]
    public void A_new_guests_name_is_in_the_language_of_the_first_screen()
    {
        // Set before the restart, so that the game has this language from its first screen, when
        // the guest is created and named.
        Language.OfSystem = "de";
        player.AfterRestart(() =>
        {
            player.EnterAsGuest();
            Assert.StartsWith("Gast ", Account.Name);
        });
    }

    [Theory, InlineData("preferences.json"), InlineData("preferences.json.previous")]
    public void Either_copy_of_the_preferences_brings_the_guest_back_after_a_first_play(string truncated)
    {
        player.EnterAsGuest();
        var (guest, damaged) = (Account.Id, Path.Combine(player.Folder, truncated));
        // The file is cut to its first 40 bytes while the game is down, so the running game can
        // neither hold it open nor write it anew. The slice throws if there are fewer bytes, so
        // the test also requires that both copies exist after a first play.
        player.AfterRestart(meanwhile: () => File.WriteAllBytes(damaged, File.ReadAllBytes(damaged)[..40]), steps: () =>
        {
            // Checked before the way home, so the key must come from the undamaged copy and not
            // from a new login.
            Assert.NotEmpty(AuthorizationPlayerPrefs.PlayerAuthorizationKey);
            player.ComeHome();
            Assert.Equal(guest, Account.Id);
        });
    }

    [Fact]
    public void A_guests_key_is_kept_aside_when_it_is_replaced_and_a_registered_players_is_not()
    {
        // Each save replaces the one before. The first key belongs to a guest and goes into
        // "ReplacedKey.first" as name, space and secret; the second belongs to an address with a
        // password and is dropped; the third is still in use. A guest has no other way back, which
        // a registered player has.
        AuthorizationPlayerPrefs.SaveKey("guest-7@.", "first", "secret");
        AuthorizationPlayerPrefs.SaveKey(Email, "second", "another");
        AuthorizationPlayerPrefs.SaveKey("guest-8@.", "third", "a third");
        player.AfterRestart(() =>
        {
            var preferences = EVGlobal.Instance.Get<Preferences>();
            Assert.Equal("guest-7@. secret", preferences.GetString("ReplacedKey.first"));
            Assert.False(preferences.Has("ReplacedKey.second"));
        });
    }

    [Fact]
    public void Without_a_way_back_to_the_start_menu_the_forms_lead_to_each_other()
    {
        player.WaitUntil(() => player.Sees(Terms.Screens.PrivacyPolicyForm_Title));
        var authorization = EVGlobal.Events<AuthorizationEvents>();
        // Raised as events, because the test needs the two forms in states it can choose: first
        // with a way back to the start menu, then, after the call with false, without one.
        authorization.SwitchToAuthorization!();
        player.Wait(0.5);
        Assert.True(player.Sees(Terms.Screens.AuthorizationPanel_BackToStartMenuButton));

        authorization.NavigateToStartMenu!(false);
        player.Press(Terms.Screens.StartScreen_SwitchToRegistrationButton);
        Assert.True(player.Sees(Terms.Screens.RegistrationPanel_NicknameField));
        Assert.False(player.Sees(Terms.Screens.RegistrationPanel_BackToStartMenuButton));
    }

    [Fact]
    public void A_developer_can_have_the_device_forget_policy_and_login()
    {
        player.EnterAsGuest();
        var login = player.The<StartupLogin>();
        // Adds a second StartupLogin with both switches on to the same object, which then runs its
        // reset during the short wait. The discard is needed because C# does not accept an indexer
        // expression as a statement.
        _ = login.Owner[new StartupLogin { loginForm = login.loginForm, resetPrivacyPolicyAcception = true, resetLastLogin = true }];
        player.Wait(0.1);
        // The joined text is empty just when both parts are.
        Assert.Empty(AuthorizationPlayerPrefs.LastPrivacyPolicyAcceptedVersion + AuthorizationPlayerPrefs.LastLoginKey);
    }

    [Fact]
    public void Where_no_browser_opens_the_policy_has_an_address()
    {
        player.WaitUntil(() => player.Sees(Terms.Screens.PrivacyPolicyForm_Title));
        player.Wait(0.5);
        player.Press<PrivacyPolicyButton>();
        // The search covers the visible texts, as the address may stand in any of them; a hidden
        // one would not help the player.
        Assert.Contains(player.All<Text>(), text => text.Owner.IsShown && text.Content.ToString().EndsWith("/privacy/en"));
    }

    [Fact]
    public void A_new_player_signs_up_without_a_mouse_and_is_told_what_is_wrong()
    {
        player.WaitUntil(() => player.Sees(Terms.Screens.PrivacyPolicyForm_Title));
        player.Wait(0.5);
        // The space and Enter take the player past the policy without a click.
        player.Type(" ");
        player.Press(EditKey.Enter);
        player.Press<SwitchToRegistrationButton>();

        player.Change(world => world.Players.Add(new() { Data = new() { Id = 7, Email = "taken@example.org" } }));
        // Wrong in four ways at once, to show the order of the checks: name too short, password
        // without a digit, repetition that differs, address without a domain. Each Refuse mends
        // one fault, and the next Enter must report the following one.
        player.Fill("F", "fennel", "bubble", "bubbles");
        Refuse(CredentialsCheck.NameRules, "Fennel");
        Refuse(CredentialsCheck.PasswordRules, Password);
        Refuse(Terms.UI.AuthScreen_PasswordMismatchMessage, Password);
        Refuse(Reason(Terms.ReasonCode.InvalidEmail), "taken@example.org");
        player.Press(EditKey.Enter);
        Assert.True(player.Sees(Terms.ServerError.ErrorChangingEmailAlreadyExists));
        // The taken address is found out by the server. Enter closes its message, and two Tabs
        // lead to the address field before the new address is typed.
        player.Press(EditKey.Enter, EditKey.Tab, EditKey.Tab);
        player.Type(Email);
        player.Press(EditKey.Enter);
        player.ComeHome();
        Assert.Equal(("Fennel", Email, false), (Account.Name, Account.Email, Account.Guest));
        player.AfterRestart(player.ComeHome);

        // Enter closes the message and leaves the focus in the invalid field.
        void Refuse(Term reason, string better)
        {
            player.Press(EditKey.Enter);
            // The second argument names the missing explanation when the check fails.
            Assert.True(player.Sees(reason), reason.ToString());
            player.Press(EditKey.Enter);
            player.Type(better);
        }
    }

    [Fact]
    public void A_guest_becomes_a_registered_player_who_can_log_out_forget_the_password_and_come_back()
    {
        player.EnterAsGuest();
        var me = Account.Id;
        Assert.True(player.The<AccountNotifier>().Owner.IsShown);
        OpenPersonalSettings();
        player.Press<ChangeGuestCredentialsButton>();
        // The address is invalid on purpose; the other fields are right, so it alone has to be
        // typed again.
        player.Fill("Fennel", "fennel", Password, Password);
        player.Press(EditKey.Enter);
        Assert.True(player.Sees(Terms.ReasonCode.InvalidEmail));
        player.Press(EditKey.Enter);
        player.Type(Email);
        player.Press(EditKey.Enter);
        player.Press(EditKey.Enter);
        player.WaitUntil(() => player.Sees(Terms.Screens.GuestRegistrationWindow_DoneText.With(Email)));

        player.Press(EditKey.Escape); // before the start screen is there
        player.Wait(2);
        // The game goes straight to the login form, past the start menu, with the focus in the
        // password field. LogIn below types no address, so the form must have filled it in
        // already.
        Assert.True(player.The<AuthorizationPresenter>().passwordField.IsFocused);
        Assert.False(player.Sees(Terms.Screens.StartScreen_StartAsGuestButton));
        LogIn("forgotten 1");
        Assert.True(player.Sees(Reason(Terms.ReasonCode.InvalidPassword)));
        player.Press(EditKey.Enter);

        // Clears the time from which the next mail may be sent; the mail of the registration could
        // otherwise hold back the one with the new password.
        player.Change(world => world.Players[0].Login.NextEmailAt = default);
        player.Press<ResetPasswordButton>();
        Assert.True(player.Sees(Terms.UI.AuthScreen_ResetPasswordQuery.With(Email.ToLowerInvariant())));
        player.Press(EditKey.Enter);
        Assert.True(player.Sees(Terms.UI.AuthScreen_ResetPasswordOK.With(Email.ToLowerInvariant())));
        player.Press(Terms.UI.GeneralDialogs_No);
        // Takes the newest mail and cuts out what stands between "password is " and the next full
        // stop: "password is abc1. Bye" would give "abc1".
        LogIn(player.Mails[^1].Split("password is ")[1].Split('.')[0]);
        player.ComeHome();
        Assert.Equal((me, "Fennel", false), (Account.Id, Account.Name, Account.Guest));
        Assert.False(player.The<AccountNotifier>().Owner.IsShown);

        void LogIn(string password)
        {
            // Selecting the old content first makes the new password replace a wrong one instead
            // of being appended to it.
            player.The<AuthorizationPresenter>().passwordField.Focus();
            player.The<AuthorizationPresenter>().passwordField.SelectAll();
            player.Type(password);
            player.Press(EditKey.Enter);
        }
    }

    [Fact]
    public void Another_player_can_log_in_on_the_same_device_and_the_guest_can_come_back()
    {
        player.EnterAsGuest();
        var guest = Account.Id;
        OpenPersonalSettings();
        player.Press(Terms.Screens.SettingsWindow_LogInAsAnotherUserButton);
        // Two questions have to be answered with Yes before the guest is logged out. A No to the
        // second must leave the player at home, and the same path is then taken to its end.
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(Terms.UI.GeneralDialogs_No);
        Assert.True(player.IsAtHome);

        player.Press(Terms.Screens.SettingsWindow_LogInAsAnotherUserButton);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.Screens.StartScreen_StartAsGuestButton));
        player.Wait(1);
        player.Press<SwitchToRegistrationButton>();
        player.Fill("Yarrow", "yarrow@example.org", Password, Password);
        player.Press(EditKey.Enter);
        player.ComeHome();
        Assert.NotEqual(guest, Account.Id);
        // The form was used to sign up and must not keep the name, address or password once the
        // player is home.
        Assert.All(player.The<RegistrationPresenter>().Owner.All<InputField>(), field => Assert.Empty(field.Content));
        // The device starts with its latest login, so the second player comes home by himself. The
        // guest's key was set aside meanwhile, and playing as a guest must take it up again
        // instead of creating a third account.
        player.AfterRestart(() =>
        {
            player.ComeHome();
            Assert.Equal("Yarrow", Account.Name);

            EVGlobal.Events<GameContextEvents>().ActivateGameContext!(nameof(LogoutScreenGameContext), 0);
            player.Wait(2);
            player.EnterAsGuest();
            Assert.Equal(guest, Account.Id);
            // The key is in use again, so no copy of it may remain among the replaced ones.
            Assert.False(EVGlobal.Instance.Get<Preferences>().Has($"ReplacedKey.{AuthorizationPlayerPrefs.PlayerAuthorizationPlatform}"));
        });
    }

    [Fact]
    public void A_key_that_is_refused_leads_to_the_login_form_which_shows_no_guest()
    {
        player.EnterAsGuest();
        // The server forgets the keys while the device still holds its own, so the login after the
        // restart is refused rather than skipped.
        player.Change(world => world.Players[0].Login.Keys.Clear());
        player.AfterRestart(() =>
        {
            player.WaitUntil(() => player.The<AuthorizationPresenter>().Owner.IsShown);
            // The stored name of a guest is no address, so it must not appear in the field.
            Assert.Empty(player.The<AuthorizationPresenter>().emailField.Content);
        });
    }

    [Fact]
    public void A_guest_who_logs_out_and_plays_as_a_guest_again_is_the_same_one()
    {
        player.EnterAsGuest();
        var guest = Account.Id;
        OpenPersonalSettings();
        player.Press(Terms.Screens.SettingsWindow_LogInAsAnotherUserButton);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.Screens.StartScreen_StartAsGuestButton));
        player.Wait(1);
        // The logout leaves the guest's key on the device, and the button on the start menu must
        // use it rather than register someone new.
        player.EnterAsGuest();
        Assert.Equal(guest, Account.Id);
    }

    [Fact]
    public void A_key_login_waits_for_the_connection()
    {
        player.EnterAsGuest();
        player.Proxy.SetState(FaultyProxy.State.Cut);
        // The client takes a while to notice the cut, and the request below must come when it
        // already knows.
        player.WaitUntil(() => !EVGlobal.Instance.Get<ILocalHub>().Connected);
        EVGlobal.Events<AuthorizationEvents>().Reauthorize!();
        player.Wait(2);
        // Without a connection the request must neither fail nor throw the player out; it has to
        // wait.
        Assert.True(player.IsAtHome);

        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() => EVGlobal.Instance.Get<ILocalHub>().Connected);
        player.Wait(2);
        // Asking the server shows that the session is logged in again, which the unchanged home
        // screen would not prove.
        Assert.Equal((true, Account.Id), (player.IsAtHome, player.Ask(EVGlobal.Instance.Get<ILocalHub>().WhoAmI())));
    }

    [Fact]
    public void A_dead_server_is_reported_and_costs_nobody_an_account()
    {
        player.EnterAsGuest();
        var guest = Account.Id;
        // Cut before the restart, so that the game has to start without having reached the server.
        player.Proxy.SetState(FaultyProxy.State.Cut);
        player.AfterRestart(() =>
        {
            Assert.True(player.Sees(Terms.Screens.StartScreen_ConnectingText));
            // After twelve seconds the text must have changed, to tell the player that the game is
            // still trying.
            player.Wait(12);
            Assert.True(player.Sees(Terms.Screens.StartScreen_StillConnectingText));

            player.Proxy.SetState(FaultyProxy.State.Good);
            player.ComeHome();
            Assert.Equal(guest, Account.Id);
        });
    }

    [Fact]
    public void Whoever_gets_no_answer_to_a_login_is_told_so_and_can_try_again()
    {
        player.ComeToStartMenu();
        player.Press<SwitchToAuthorizationButton>();
        // No such account exists, which does not matter, as the request cannot reach the server.
        player.Fill(Email, Password);
        player.Proxy.SetState(FaultyProxy.State.Cut);
        player.Press(EditKey.Enter);
        Assert.True(player.Sees(Terms.Screens.General_NoAnswerText));
        player.Press(EditKey.Enter);
        // A login without an answer must store neither name nor key, or the next start would try
        // to use them. The two are joined, so one comparison covers both.
        Assert.Equal("", AuthorizationPlayerPrefs.LastLoginKey + AuthorizationPlayerPrefs.PlayerAuthorizationKey);

        player.Press<BackToStartMenuButton>();
        // The guest login goes through the same dead connection and must report it too, after
        // which the same button works once the connection is back.
        player.Press<StartAsGuestButton>();
        Assert.True(player.Sees(Terms.Screens.General_NoAnswerText));
        player.Press(EditKey.Enter);

        player.Proxy.SetState(FaultyProxy.State.Good);
        player.WaitUntil(() => EVGlobal.Instance.Get<ILocalHub>().Connected);
        player.Press<StartAsGuestButton>();
        player.ComeHome();
    }

    [Fact]
    public void A_changed_address_costs_the_running_session_nothing()
    {
        player.EnterAsGuest();
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        // The result is not awaited here; the new address in the account data shows that the
        // change has arrived.
        hub.ChangeGuestCredentials("Fennel", Email, Password);
        player.WaitUntil(() => Account.Email == Email);
        // The session has to log in again after the address of its account has changed, and it
        // must end up on the same account, still at home.
        hub.Reconnect();
        player.Wait(15);
        Assert.Equal(Account.Id, player.Ask(hub.WhoAmI()));
        Assert.True(player.IsAtHome);
        // A restart, by contrast, leads to the start menu instead of home.
        player.AfterRestart(() => player.WaitUntil(() => player.Sees(Terms.Screens.StartScreen_StartAsGuestButton)));
    }

    /// <summary>
    /// Wraps a reason in the sentence that the error dialog shows, so that the whole text can be
    /// looked for.
    /// </summary>
    static Term Reason(Term reason) => Terms.UI.ReasonCode_Error.With(reason);

    void OpenPersonalSettings()
    {
        player.Press<SettingsWindowButton>();
        player.Press(Terms.Screens.SettingsWindow_PersonalTab);
    }
}
