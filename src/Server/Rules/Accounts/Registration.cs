namespace Server;

/// <summary>New players, and guests who stay.</summary>
public sealed class Registration(World world, Newcomers newcomers, Referrals referrals, Push push, Welcome welcome, Mail mail) : IRules
{
    [Slow]
    public ReasonCode RegisterUser(Session session, string userName, string userEmail, string userPassword, string referralLink)
    {
        if (!Credentials.IsName(userName)) return ReasonCode.InvalidName;
        if (!Credentials.IsEmail(userEmail)) return ReasonCode.InvalidEmail;
        if (!Credentials.IsPassword(userPassword)) return ReasonCode.InvalidPassword;

        var password = Password.Of(userPassword);
        lock (world.Gate)
        {
            if (world.Player(userEmail) is not null) throw new Refusal(ServerError.P_ErrorChangingEmailAlreadyExistsLK);
            var player = newcomers.Create();
            Settle(player, userName, userEmail, password);
            Enter(session, player, referralLink);
            push.To(session).OnRegistrationSuccess();
            welcome.Send(session);
            return ReasonCode.Ok;
        }
    }

    /// <summary>The newcomer is welcomed with the first device key.</summary>
    public string RegisterGuestAccount(Session session, string referralLink)
    {
        var player = newcomers.Create();
        Enter(session, player, referralLink);
        return player.Data.Email;
    }

    [Slow]
    public bool ChangeGuestCredentials(Player player, string name, string email, string password)
    {
        if (!Credentials.IsName(name) || !Credentials.IsEmail(email) || !Credentials.IsPassword(password)) return false;
        var made = Password.Of(password);
        lock (world.Gate)
        {
            if (!player.Data.Guest) return false;
            if (world.Player(email) is not null) throw new Refusal(ServerError.P_ErrorChangingEmailAlreadyExistsLK);
            var guest = player.Data.Email;
            Settle(player, name, email, made);
            push.To(player).OnEmailChanged(guest, email);
            return true;
        }
    }

    /// <summary>A guest who leaves without a key can never come back.</summary>
    internal void Forget(Session session)
    {
        if (session.Player is { Data.Guest: true, Login.Keys.Count: 0 } guest) world.Players.Remove(guest);
    }

    void Enter(Session session, Player player, string referralLink)
    {
        world.Players.Add(player);
        referrals.Introduce(player, referralLink);
        push.LogIn(session, player);
    }

    void Settle(Player player, string name, string email, Password password)
    {
        (player.Data.Guest, player.Data.Name, player.Data.Email) = (false, name, email);
        player.Login.Password = password;
        mail.AskForConfirmation(player);
    }
}
