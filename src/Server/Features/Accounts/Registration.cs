namespace Server;

/// <summary>Creates guest and registered accounts, and turns a guest into a registered player.</summary>
public sealed class Registration(
    World world, PlayerFactory playerFactory, Referrals referrals, Push push, Welcome welcome, Emails emails, AbandonedGuests abandonedGuests)
    : IRules
{
    /// <summary>Enough for a family at one machine. Beyond it the game connects anew, which a proxy can limit.</summary>
    const int MaxAccountsPerConnection = 10;

    [Slow]
    public ReasonCode RegisterUser(Session session, string userName, string userEmail, string userPassword, string referralLink)
    {
        if (!Credentials.IsName(userName)) return ReasonCode.InvalidName;
        if (!Credentials.IsEmail(userEmail)) return ReasonCode.InvalidEmail;
        if (!Credentials.IsPassword(userPassword)) return ReasonCode.InvalidPassword;
        RefuseSeries(session);
        lock (world.Lock) RefuseKnown(userEmail);

        var password = Password.Create(userPassword);
        lock (world.Lock)
        {
            RefuseKnown(userEmail);
            var player = playerFactory.Create(session.Language);
            SetCredentials(player, userName, userEmail, password);
            AddAndLogIn(session, player, referralLink);
            push.To(session).OnRegistrationSuccess();
            welcome.Send(session);
            return ReasonCode.Ok;
        }
    }

    /// <summary>The login pushes follow later, in <see cref="Logins.RegisterKey"/>.</summary>
    public string RegisterGuestAccount(Session session, string referralLink)
    {
        RefuseSeries(session);
        var player = playerFactory.Create(session.Language);
        AddAndLogIn(session, player, referralLink);
        abandonedGuests.OnRegistered(session, player);
        return player.Data.Email;
    }

    [Slow]
    public bool ChangeGuestCredentials(Player player, string name, string email, string password)
    {
        if (!Credentials.IsName(name) || !Credentials.IsEmail(email) || !Credentials.IsPassword(password)) return false;
        lock (world.Lock)
        {
            if (!player.Data.Guest) return false;
            RefuseKnown(email);
        }

        var hashed = Password.Create(password);
        lock (world.Lock)
        {
            if (!player.Data.Guest) return false;
            RefuseKnown(email);
            var guest = player.Data.Email;
            SetCredentials(player, name, email, hashed);
            push.To(player).OnEmailChanged(guest, email);
            return true;
        }
    }

    static void RefuseSeries(Session session)
    {
        if (session.NewAccounts >= MaxAccountsPerConnection) throw new Refusal(ServerError.P_InvalidConnectionLK);
    }

    /// <summary>Called before the hashing as well, or calls that must fail would keep those waiting who log in.</summary>
    void RefuseKnown(string email)
    {
        if (world.Player(email) is not null) throw new Refusal(ServerError.P_ErrorChangingEmailAlreadyExistsLK);
    }

    void AddAndLogIn(Session session, Player player, string referralLink)
    {
        session.NewAccounts++;
        world.Players.Add(player);
        referrals.LinkNewPlayer(player, referralLink);
        push.LogIn(session, player);
    }

    void SetCredentials(Player player, string name, string email, Password password)
    {
        (player.Data.Guest, player.Data.Name, player.Data.Email) = (false, WrittenText.Clean(name), email);
        player.Login.Password = password;
        emails.RequestConfirmation(player);
    }
}
