/*
 * Drives the settings window by keys, buttons and drags, and checks what is shown against what the
 * account, the audio player or the device keeps. Tests of credentials begin with EnterRegistered,
 * which leaves the player at home with no message open. Change then opens a dialog, fills it and
 * stops after the first Enter, at a question or at a refusal, which the test has to answer before
 * it goes on. Confirm sends a mended form and answers its question in one go, and Close leaves the
 * dialog.
 */
namespace Tests;

/// <summary>The settings window: changes to the account, and preferences kept on the device.</summary>
public sealed class SettingsTests : IDisposable
{
    const string Email = "fennel@example.org", Password = "third bubble 3";

    readonly Playtester player = new(hasProxy: true);

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;
    static ILocalHub Hub => EVGlobal.Instance.Get<ILocalHub>();

    public void Dispose() => player.Dispose();

    [Fact]
    public void Name_address_and_password_are_changed_by_keyboard_and_lead_back_into_the_account()
    {
        // The name is full of characters that text handling could take for syntax: $& is a
        // replacement pattern of Regex, and bars and braces may serve as separators or
        // placeholders. It must come back unchanged, both on the screen and from the server.
        const string name = "Fen $&9|0|0|0$& {gem}", email = "fen@example.org", password = "odd socks 2";
        EnterRegistered();
        var me = Account.Id;

        Change<NewNickname>(name);
        Assert.True(player.Sees(Terms.UI.SettingsWindow_NewNicknameMessage.With(Term.Plain(name))));
        // One Enter accepts the question and the next closes the report of success. The name
        // dialog stays open after that and needs Close, whereas the dialogs for address and
        // password are gone after their question.
        player.Press(EditKey.Enter);
        Assert.True(player.Sees(Terms.UI.SettingsWindow_NickNameChangedOKMessage));
        player.Press(EditKey.Enter);
        Close<NewNickname>();
        Assert.True(player.Sees(Term.Plain(name)));

        Change<NewEmail>(email);
        player.Press(EditKey.Enter);
        Assert.False(player.The<NewEmail>().Owner.IsShown);
        Assert.True(player.Sees(email));

        // The fields are filled in the order current password, new password, repetition.
        Change<NewPassword>(Password, password, password);
        player.Press(EditKey.Enter);
        Assert.False(player.The<NewPassword>().Owner.IsShown);

        // A login with the new address and the new password shows that the server took both; the
        // id shows that it is still the same account.
        player.AfterRestart(() =>
        {
            player.ComeToStartMenu();
            player.Press<SwitchToAuthorizationButton>();
            player.Fill(email, password);
            player.Press(EditKey.Enter);
            player.ComeHome();
            Assert.Equal((me, name, email), (Account.Id, Account.Name, Account.Email));
        });
    }

    [Fact]
    public void Whatever_is_refused_is_explained_and_can_be_mended_at_once()
    {
        // Puts a second player straight into the server's world, so that the address is taken when
        // the test asks for it.
        player.Change(world => world.Players.Add(new() { Data = new() { Id = 7, Email = "taken@example.org" } }));
        EnterRegistered();

        // One character is too short, so Change ends at the explanation instead of a question.
        // Enter closes that, and typing replaces the refused text: the name becomes "Fen" and not
        // "FFen".
        Change<NewNickname>("F");
        Assert.True(player.Sees(CredentialsCheck.NameRules));
        player.Press(EditKey.Enter);
        player.Type("Fen");
        Confirm();
        // The new name comes back from the server, so it may arrive some frames after the question
        // was answered.
        player.WaitUntil(() => Account.Name == "Fen");
        player.Press(EditKey.Enter);
        Close<NewNickname>();

        Change<NewEmail>("taken@example.org");
        player.Press(EditKey.Enter);
        Assert.True(player.Sees(Terms.ServerError.ErrorChangingEmailAlreadyExists));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        Close<NewEmail>();

        // Two things are wrong at once: the current password and the repetition. The mismatch is
        // reported first and is mended by typing into the repetition alone; only then does the
        // form reach the check of the current password, which fails, and the form is filled anew.
        Change<NewPassword>("wrong 1", "odd socks 2", "odd socks");
        Assert.True(player.Sees(Terms.UI.AuthScreen_PasswordMismatchMessage));
        player.Press(EditKey.Enter);
        player.Type("odd socks 2");
        Confirm();
        Assert.True(player.Sees(Terms.UI.SettingsWindow_NewPasswordChangeFailedMessage));
        player.Press(EditKey.Enter);
        player.Fill(Password, "odd socks 2", "odd socks 2");
        Confirm();
        Assert.False(player.The<NewPassword>().Owner.IsShown);
    }

    [Fact]
    public void Name_fields_take_what_the_server_takes_and_a_refused_name_is_explained()
    {
        EnterRegistered();
        var field = player.The<NewNickname>().newNickname;
        // The name can be entered in three places: settings, registration and the conversion of a
        // guest. They have to share one limit, or a name would fit in one form and not in another.
        InputField[] fields = [field, player.The<RegistrationPresenter>().form.Nickname, player.The<GuestRegistrationWindow>().form.Nickname];
        Assert.All(fields, each => Assert.Equal(NameRule.MaxLength, each.MaxLength));

        // Each name breaks one rule: U+202E is an invisible character that turns the writing
        // direction, nine U+0301 pile accents on a single letter, and 31 letters are one more than
        // the 30 the message names.
        Change<NewNickname>("Fen\u202Enel");
        Refused(Terms.Screens.NameRule_ControlCharacterText, next: "Fe" + new string('\u0301', 9));
        Refused(Terms.Screens.NameRule_TooManyAccentsText, next: new('n', 31));
        Refused(Terms.Screens.NameRule_TooLongText.With(30), next: "Fen");

        // Checks the explanation for the name sent before, then closes it and sends the next name,
        // whose result the following call checks.
        void Refused(Term reason, string next)
        {
            Assert.True(player.Sees(reason));
            player.Press(EditKey.Enter);
            field.Set(next);
            player.Press(EditKey.Enter);
        }
    }

    [Fact]
    public void The_e_mail_is_sent_again_after_a_minute_until_the_address_is_confirmed()
    {
        EnterRegistered();
        player.Press<SettingsWindowButton>();
        // The count is taken after registration, so mails sent up to here do not enter into the
        // comparisons below.
        var (resend, mails) = (player.The<ResendVerificationEmailButton>().Owner, player.Mails.Count);
        // The caption counts down from a minute; the pattern accepts 50 to 59 seconds left, as
        // some time has passed since registration.
        Assert.Matches(@" \(00:00:5\d\)$", resend.Get<Button>().Caption.ToString());
        // A press during the countdown must send nothing.
        player.Press(resend);
        Assert.Equal(mails, player.Mails.Count);

        player.Wait(60, frameTime: 0.25);
        Assert.Equal(Terms.UI.SetingsWindow_ResendButton.With("").ToString(), resend.Get<Button>().Caption.ToString());
        player.Press(resend);
        Assert.Equal(mails + 1, player.Mails.Count);
        // The mail just sent starts the wait again, so the button is locked at once.
        Assert.False(resend.Get<Button>().Interactable);

        player.Wait(300, frameTime: 1);
        player.WaitUntil(() => Account.EmailConfirmed);
        Assert.False(resend.IsShown);
    }

    [Fact]
    public void A_code_brings_its_present_once_and_a_dead_connection_never_reads_as_a_present()
    {
        player.EnterAsGuest();
        player.Press<SettingsWindowButton>();
        player.Press(Terms.Screens.SettingsWindow_PromocodeTab);
        player.Type("THIRDBUBBLE");
        // The code is typed before the cut and not typed again afterwards: Send presses Enter
        // alone, so the field has to keep its text through the failure.
        player.Proxy.SetState(FaultyProxy.State.Cut);
        Send(Terms.Screens.General_NoAnswerText);

        player.Proxy.SetState(FaultyProxy.State.Good);
        // A connection by itself is not enough, since the session must also be logged in again
        // before the code is sent. The && keeps WhoAmI from being asked while there is no
        // connection.
        player.WaitUntil(() => Hub.Connected && player.Ask(Hub.WhoAmI()) == Account.Id);
        var gems = Account.Balance.Premium;
        Send(Terms.PromocodeResult.Ok);
        Assert.Equal(gems + 15, Account.Balance.Premium);
        // The same code again: it must be refused, so the 15 gems are paid once.
        Send(Terms.PromocodeResult.AlreadyAccepted);

        // With no room in the storeroom the present cannot be delivered. The player must read that
        // reason, and not that the code is unknown.
        player.Change(world => world.Players[0].Data.MaxStoreroomStorage = 0);
        player.Type("ODDSOCKS");
        Send(Terms.ServerError.LetterItemsDenied);
        Assert.False(player.Sees(Terms.PromocodeResult.Unknown));

        void Send(Term answer)
        {
            player.Press(EditKey.Enter);
            // The second argument puts the expected text into the failure, which would otherwise
            // not tell which of the answers was missing.
            Assert.True(player.Sees(answer), answer.ToString());
            player.Press(EditKey.Enter);
        }
    }

    [Fact]
    public void Muting_leaves_the_sliders_alone_and_both_at_zero_are_mute()
    {
        player.EnterAsGuest();
        player.Press<SettingsWindowButton>();
        player.Press(Terms.Screens.SettingsWindow_GeneralTab);
        var (panel, sound) = (player.The<GeneralSettingsPanel>(), EVGlobal.Instance.Get<UniversalAudioPlayer>());
        panel.musicVolume.Set(0.25f);
        List<SFXTrackEnum> heard = [];
        // Subscribed after the music slider was set, so the list holds what the drag of the sound
        // slider plays: one sample, although the drag changes the value.
        EVGlobal.Events<AudioEvents>().PlaySFX += heard.Add;
        player.Drag(panel.sfxVolume.Owner, new(100, 0));
        Assert.Equal([SFXTrackEnum.CoinJingleFade1], heard); // as loud as everything from now on
        panel.sfxVolume.Set(0.75f);

        player.Press(panel.muteButton.Owner);
        // Muting silences the output, but the sliders keep 0.25 and 0.75, which are the values
        // needed to restore the sound.
        Assert.Equal((0, 0, 0.25f, 0.75f), (sound.GetMusicVolume(), sound.GetSFXVolume(), panel.musicVolume.Value, panel.sfxVolume.Value));
        // The mute and both slider values must outlast the restart: the icon still shows silence,
        // and one press brings back 0.25 and 0.75. Panel and sound are fetched again, because the
        // old ones belong to the game before the restart.
        player.AfterRestart(() =>
        {
            player.ComeHome();
            player.Press<SettingsWindowButton>();
            player.Press(Terms.Screens.SettingsWindow_GeneralTab);
            (panel, sound) = (player.The<GeneralSettingsPanel>(), EVGlobal.Instance.Get<UniversalAudioPlayer>());
            Assert.Equal(Art.Ui.Icons.SoundOff, panel.muteButtonImage.Picture);
            player.Press(panel.muteButton.Owner);
            Assert.Equal((0.25f, 0.75f), (sound.GetMusicVolume(), sound.GetSFXVolume()));

            // One slider at zero still leaves the other audible, so the icon changes with the
            // second one.
            panel.musicVolume.Set(0);
            Assert.Equal(Art.Ui.Icons.SoundOn, panel.muteButtonImage.Picture);
            panel.sfxVolume.Set(0);
            Assert.Equal(Art.Ui.Icons.SoundOff, panel.muteButtonImage.Picture);
        });
    }

    [Fact]
    public void Who_mutes_without_ever_having_moved_a_slider_gets_the_sound_back()
    {
        player.EnterAsGuest();
        var sound = EVGlobal.Instance.Get<UniversalAudioPlayer>();
        // The same button is pressed in both rounds: the first mutes, giving 0, and the second
        // must return to 0.5 although no slider was ever set by the player.
        foreach (var volume in (float[])[0, 0.5f])
        {
            player.Press<SettingsWindowButton>();
            player.Press(Terms.Screens.SettingsWindow_GeneralTab);
            player.Press(player.The<GeneralSettingsPanel>().muteButton.Owner);
            player.Press<SettingsWindowCloseButton>();
            Assert.Equal((volume, volume), (sound.GetMusicVolume(), sound.GetSFXVolume()));
        }
    }

    [Fact]
    public void No_password_stays_in_a_form_that_was_left()
    {
        player.ComeToStartMenu();
        player.Press<SwitchToAuthorizationButton>();
        Leave<AuthorizationPresenter, BackToStartMenuButton>(Email, Password);
        player.Press<SwitchToRegistrationButton>();
        Leave<RegistrationPresenter, BackToStartMenuButton>("Fennel", Email, Password, Password);

        player.EnterAsGuest();
        player.Press<SettingsWindowButton>();
        player.Press<ChangeGuestCredentialsButton>();
        Leave<GuestRegistrationWindow, CloseUIElement>("Fennel", Email, Password, Password);
        // The dialog is brought up by a direct call, and the wait gives it time to appear before
        // Fill types into it.
        player.The<NewPassword>().Setup(true);
        player.Wait(0.5);
        Leave<NewPassword, CloseUIElement>(Password, Password, Password);

        // The check before leaving proves that the password really stood in a field; without it,
        // the check afterwards would also pass for a form that was not filled. The form is held in
        // a variable because its fields are inspected after it was left.
        void Leave<TForm, TButton>(params string[] words) where TForm : Component where TButton : Component
        {
            var form = player.The<TForm>().Owner;
            player.Fill(words);
            Assert.Contains(form.All<InputField>(), field => field.Content == Password);
            player.Press(form.All<TButton>().First().Owner);
            Assert.DoesNotContain(form.All<InputField>(), field => field.Content == Password);
        }
    }

    [Fact]
    public void The_invitation_code_goes_to_the_clipboard_and_what_is_switched_off_is_not_there()
    {
        EnterRegistered();
        player.Press<SettingsWindowButton>();
        // Overwrites whatever the clipboard held, so that the code found below must come from the
        // button.
        Clipboard.Set("");
        player.Press<ReferralIdCopyButton>();
        Assert.Equal(Account.ReferralId, Clipboard.Get());
        Assert.True(player.Sees(Terms.Screens.SettingsWindow_ReferralIdCopiedText));
        Assert.False(player.Sees(Terms.Screens.SettingsWindow_ExternalAddressLabel));
    }

    /// <summary>
    /// Registers through the hub instead of the form, and closes the notice about the confirmation
    /// mail, which would otherwise take the Enter meant for a dialog. It needs a game that has not
    /// logged in yet.
    /// </summary>
    void EnterRegistered()
    {
        player.ComeToStartMenu();
        Assert.Equal(ReasonCode.Ok, player.Ask(Hub.RegisterUser("Fennel", Email, Password, "")));
        player.ComeHome();
        Assert.True(player.Sees(Terms.UI.VerifyEmail_NeedCheckEmailMessage.With(Email)));
        player.Press(EditKey.Enter);
    }

    /// <summary>Goes as far as the confirmation dialog.</summary>
    void Change<TDialog>(params string[] words) where TDialog : CredentialsChangeDialog
    {
        // The window stays open between two changes, so its button is pressed just for the first.
        if (!player.The<SettingsWindow>().Owner.IsShown) player.Press<SettingsWindowButton>();
        player.Press<PersonalSettingsButton>();
        player.Press<SettingsDialogButton<TDialog>>();
        player.Fill(words);
        player.Press(EditKey.Enter);
    }

    /// <summary>Sends the form and answers its question.</summary>
    void Confirm()
    {
        player.Press(EditKey.Enter);
        player.Press(EditKey.Enter);
    }

    void Close<TDialog>() where TDialog : CredentialsChangeDialog => player.Press(player.The<TDialog>().Owner.All<CloseUIElement>().First().Owner);
}
