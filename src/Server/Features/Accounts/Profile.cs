namespace Server;

/// <summary>Reads and changes account details: name, e-mail address and password.</summary>
public sealed class Profile(World world, Accounts accounts, Push push, Emails emails, TimeProvider time) : IGreeting
{
    const int MaxAccounts = 100;
    static readonly TimeSpan ReminderInterval = TimeSpan.FromDays(7);

    Greeting IGreeting.Order => Greeting.Email;

    void IGreeting.Greet(Player player, IClient client)
    {
        if (player.Data is not { Guest: false, EmailConfirmed: false } || time.GetUtcNow() < player.Login.NextReminderAt) return;
        player.Login.NextReminderAt = time.GetUtcNow() + ReminderInterval;
        client.OnNeedEmailConfirmation();
    }

    /// <summary>Returns the accounts in the requested order; those of other players hold only public fields.</summary>
    public AccountData[] GetAccountsData(Player player, long[] playersId) =>
        [.. playersId.Take(MaxAccounts).Select(accounts.Find).OfType<Account>().Select(other => other == player ? player.Data : other.PublicData())];

    public bool ChangeNickname(Player player, string nickname)
    {
        if (!Credentials.IsName(nickname)) return false;
        player.Data.Name = WrittenText.Clean(nickname);
        push.To(player).OnNicknameChanged(player.Data.Id, player.Data.Name);
        return true;
    }

    public bool ChangeEmail(Player player, string email)
    {
        if (player.Data.Guest || !Credentials.IsEmail(email)) return false;
        if (world.Player(email) is { } owner && owner != player) throw new Refusal(ServerError.P_ErrorChangingEmailAlreadyExistsLK);
        var old = player.Data.Email;
        player.Data.Email = email;
        emails.RequestConfirmation(player);
        push.To(player).OnEmailChanged(old, email);
        emails.PushResendTimeout(player);
        return true;
    }

    [Slow]
    public bool ChangePassword(Player player, Session session, string oldpassword, string newpassword)
    {
        lock (world.Lock)
            if (!Credentials.IsPassword(newpassword) || !player.Login.TryCountAttempt(time.GetUtcNow(), session.Address)) return false;
        if (Logins.FindMatchingPassword(player.Login, oldpassword) is null) return false;
        var password = Password.Create(newpassword);
        lock (world.Lock) player.Login.AcceptPassword(password);
        return true;
    }
}
