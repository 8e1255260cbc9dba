namespace Tests;

public sealed class AccountTests : ServerTest
{
    const string Email = "Fennel@example.org", Password = "third bubble 3";

    [Fact]
    public void A_player_signs_up_is_welcomed_once_and_comes_back_from_another_device()
    {
        var heard = new List<string>();
        hub.EvtOnRegistrationSuccess += () => heard.Add("registered");
        hub.EvtOnAuthorizationSuccess += account => heard.Add($"{account.Name}, guest {account.Guest}");
        hub.EvtOnNeedEmailConfirmation += () => heard.Add("confirm");
        hub.EvtOnEmailConfirmed += () => heard.Add("confirmed");
        SignUp();
        game.Wait(hub.RegisterKey("device"));
        Assert.Contains("confirmed", server.Do($"confirm {Email}"));
        game.WaitUntil(() => heard.Count == 4);
        Assert.Equal(["registered", "Fennel, guest False", "confirm", "confirmed"], heard);
        Refuses(ServerError.P_ErrorChangingEmailAlreadyExistsLK, hub.RegisterUser("Fennel", Email, Password, ""));

        var other = game.ConnectAnother();
        Assert.Equal(ReasonCode.Ok, game.Wait(other.Authorize(Email.ToLowerInvariant(), Password)));
        Assert.Equal(game.Wait(hub.WhoAmI()), game.Wait(other.WhoAmI()));
        Assert.Equal(4, heard.Count);
    }

    [Theory]
    [InlineData("F", Email, Password, ReasonCode.InvalidName)]
    [InlineData("!!", Email, Password, ReasonCode.InvalidName)]
    [InlineData("Fen\nnel", Email, Password, ReasonCode.InvalidName)]
    [InlineData("Fen\u202Enel", Email, Password, ReasonCode.InvalidName)]
    [InlineData("Fennel", "fennel", Password, ReasonCode.InvalidEmail)]
    [InlineData("Fennel", "guest-7@.", Password, ReasonCode.InvalidEmail)]
    [InlineData("Fennel", "F <f@example.org>", Password, ReasonCode.InvalidEmail)]
    [InlineData("Fennel", Email, "letters", ReasonCode.InvalidPassword)]
    [InlineData("Fennel", Email, "12345", ReasonCode.InvalidPassword)]
    public void Whatever_a_client_lets_through_the_server_checks(string name, string email, string password, ReasonCode answer)
    {
        Assert.Equal(answer, game.Wait(hub.RegisterUser(name, email, password, "")));
        Assert.Equal(-1, game.Wait(hub.WhoAmI()));
        server.Change(world => Assert.Empty(world.Players));
    }

    [Fact]
    public void A_password_cannot_be_guessed_at_speed_not_even_by_many_at_once()
    {
        SignUp();
        var burglars = Enumerable.Range(0, 4).Select(_ => game.ConnectAnother()).ToList();
        var answers = Enumerable.Range(0, 12).Select(i => game.Wait(burglars[i % 4].Authorize(Email, $"guess {i}"))).ToList();
        Assert.InRange(answers.Count(answer => answer == ReasonCode.InvalidPassword), 1, 6);
        Assert.Equal(ReasonCode.WaitAfterFailedAttempts, game.Wait(hub.Authorize(Email, Password)));
        Assert.Equal(ReasonCode.InvalidPassword, LogInFrom("198.51.100.7", "guess 13"));
        var household = Enumerable.Range(1, 6).Select(machine => LogInFrom($"2001:db8::{machine}", $"guess {machine}")).ToList();
        Assert.Equal(ReasonCode.WaitAfterFailedAttempts, household[^1]);
        Assert.Equal(ReasonCode.Ok, LogInFrom("198.51.100.8", Password)); // strangers do not lock out the owner

        for (var i = 0; i < 9; i++) game.Wait(burglars[0].Authorize(Email, $"guess {i}"));
        server.LetPass(300);
        Assert.Equal(ReasonCode.Ok, game.Wait(hub.Authorize(Email, Password)));
        Assert.Equal(ReasonCode.InvalidEmail, game.Wait(hub.Authorize("a", "b")));
    }

    [Fact]
    public void Nobody_with_a_thousand_addresses_guesses_on_or_locks_the_owner_out()
    {
        SignUp();
        Assert.Equal(ReasonCode.Ok, LogInFrom("198.51.100.7", Password));
        server.Change(world => // as after so many guesses, which would take minutes to hash
        {
            for (var i = 0; i < 1000; i++) world.Players[0].Login.TryCountAttempt(server.Now, $"address {i}");
        });
        Assert.Equal(ReasonCode.WaitAfterFailedAttempts, LogInFrom("203.0.113.1", Password));
        Assert.Equal(ReasonCode.Ok, LogInFrom("198.51.100.7", Password));

        server.Change(world => Assert.InRange(Enumerable.Range(0, 5000).Count(i => world.Players[0].Login.TryCountAttempt(server.Now, $"address {i}")), 0, 500));
        server.LetPass(60);
        Assert.Equal(ReasonCode.Ok, LogInFrom("203.0.113.1", ForgetPassword()));
    }

    [Fact]
    public void A_forgotten_password_comes_by_mail_and_of_the_two_the_first_that_is_used_stays()
    {
        SignUp();
        server.LetPass(60);
        var unwanted = ForgetPassword();
        Assert.Equal(ReasonCode.WaitAfterFailedAttempts, game.Wait(hub.ResetPassword(Email)));
        Assert.Equal(ReasonCode.Ok, game.Wait(hub.Authorize(Email, Password)));
        Assert.Equal(ReasonCode.InvalidPassword, game.Wait(hub.Authorize(Email, unwanted)));

        server.LetPass(60);
        var wanted = ForgetPassword();
        Assert.Equal(ReasonCode.Ok, game.Wait(hub.Authorize(Email, wanted)));
        Assert.Equal(ReasonCode.InvalidPassword, game.Wait(hub.Authorize(Email, Password)));
    }

    [Fact]
    public void Name_address_and_password_can_be_changed_but_no_address_is_taken_from_somebody()
    {
        var heard = new List<string>();
        hub.EvtOnNicknameChanged += (_, name) => heard.Add(name);
        hub.EvtOnEmailChanged += (old, now) => heard.Add($"{old} > {now}");
        var (guest, _) = game.RegisterGuest(hub);
        var neighbour = game.ConnectAnother();
        game.Wait(neighbour.RegisterUser("Yarrow", "yarrow@example.org", Password, ""));

        Assert.True(game.Wait(hub.ChangeGuestCredentials("Fennel", Email, Password)));
        Assert.True(game.Wait(hub.ChangeNickname("Fen")));
        Refuses(ServerError.P_ErrorChangingEmailAlreadyExistsLK, hub.ChangeEmail("Yarrow@Example.org"));
        Assert.True(game.Wait(hub.ChangeEmail("fen@example.org")));
        Assert.Equal([$"{guest} > {Email}", "Fen", $"{Email} > fen@example.org"], heard);

        Assert.False(game.Wait(hub.ChangePassword("wrong 1", "odd socks 2")));
        Assert.True(game.Wait(hub.ChangePassword(Password, "odd socks 2")));
        Assert.Equal(ReasonCode.Ok, game.Wait(neighbour.Authorize("fen@example.org", "odd socks 2")));
    }

    [Fact]
    public void Others_see_a_players_room_but_neither_address_nor_money()
    {
        SignUp();
        var me = game.Wait(hub.WhoAmI());
        var neighbour = game.ConnectAnother();
        Refuses(ServerError.P_InvalidConnectionLK, neighbour.GetAccountsData([me]));
        game.RegisterGuest(neighbour);

        var seen = Assert.Single(game.Wait(neighbour.GetAccountsData([me, 7])));
        Assert.Equal(("Fennel", "", 0.0, 0ul), (seen.Name, seen.Email, seen.Balance.Ingame, seen.Experience));
        Assert.Equal(2, seen.LoungeItems.Count);
        Assert.Equal(Email, game.Wait(hub.GetAccountsData([me]))[0].Email);
    }

    [Fact]
    public void A_guest_who_was_cut_off_before_the_first_key_leaves_nothing_behind()
    {
        game.Wait(hub.RegisterGuestAccount(""));
        hub.Reconnect();
        game.WaitUntil(() => hub.Connected);
        game.RegisterGuest(hub);
        game.WaitUntil(() => Players() == 1);
    }

    [Fact]
    public void An_invitation_links_two_players_once()
    {
        SignUp();
        var neighbour = game.ConnectAnother();
        var me = game.Wait(hub.WhoAmI());
        var code = game.Wait(hub.GetAccountsData([me]))[0].ReferralId;
        game.Wait(neighbour.RegisterGuestAccount($"https://thornwick.example/join?code={code}"));
        var parent = game.Wait(neighbour.GetAccountsData([game.Wait(neighbour.WhoAmI())]))[0].ReferralParentId;
        Assert.Equal(me, parent);

        Refuses(ServerError.P_ReferralLinkAlreadyLinkedLK, neighbour.SetReferralParent(code));
        Refuses(ServerError.P_CannotBecomeSelfReferrerLK, hub.SetReferralParent(code));
        Refuses(ServerError.P_InvalidReferralLinkLK, hub.SetReferralParent("nobody"));
    }

    [Fact]
    public void A_connection_opens_only_some_accounts()
    {
        for (var i = 0; i < 10; i++) game.Wait(hub.RegisterGuestAccount(""));
        Refuses(ServerError.P_InvalidConnectionLK, hub.RegisterGuestAccount(""));
        Refuses(ServerError.P_InvalidConnectionLK, hub.RegisterUser("Fennel", Email, Password, ""));
        hub.Reconnect();
        game.WaitUntil(() => hub.Connected);
        SignUp();
    }

    /// <summary>Logs in through a proxy on this machine, which names the address of the player's.</summary>
    ReasonCode LogInFrom(string address, string password) => game.Wait(Task.Run(async () =>
    {
        using var client = await RawClient.ConnectAsync(server.Address, address);
        return await client.AskAsync<ReasonCode>(nameof(IServer.Authorize), Email, password);
    }));

    /// <summary>Returns the password that comes by mail.</summary>
    string ForgetPassword()
    {
        Assert.Equal(ReasonCode.Ok, game.Wait(hub.ResetPassword(Email)));
        return server.Mails[^1].Split("password is ")[1].Split('.')[0];
    }

    int Players()
    {
        var count = 0;
        server.Change(world => count = world.Players.Count);
        return count;
    }

    void SignUp() => Assert.Equal(ReasonCode.Ok, game.Wait(hub.RegisterUser("Fennel", Email, Password, "")));
}
